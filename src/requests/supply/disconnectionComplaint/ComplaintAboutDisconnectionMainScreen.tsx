import { OwnAccountStep } from '../../common/OwnAccountStep';
import { disconnectionComplaint, type Entries } from './wizard';

export class ComplaintAboutDisconnectionMainScreen extends OwnAccountStep<Entries> {
  readonly wizard = disconnectionComplaint;
}
