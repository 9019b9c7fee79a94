import { AccountStep } from '../../common/AccountStep';
import { permanentDisconnection } from './wizard';

export class PermanentWaterDisconnectionMainDetailsScreen extends AccountStep {
  readonly wizard = permanentDisconnection;
  readonly step = 1;
  readonly invalidNumberMsg = 'err_msg_gsm_number_invalid';
}
