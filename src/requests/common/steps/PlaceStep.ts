/*
 * Collects a place with its house and way numbers, restores them from a saved request or from what
 * `kept` reads, and adds all three to the request through `kitEntries`.
 */
import type { SavedRequest } from '@/app/replies/savedRequest';
import { noPlace, placeChecks, savedPlace, type Place } from '@/requests/common/fields/place';
import { keepIn } from '@/requests/common/keepIn';
import type { Values } from '@/requests/common/wizard';
import type { Check } from '@/ui/forms/checks';

import { stepState, WizardStep } from './WizardStep';

export const placeStepState = { ...stepState, place: noPlace, houseNumber: '', wayNumber: '' };

type PlaceStepState = typeof placeStepState;

type PlaceEntries = { place: Place; houseNumber: string; wayNumber: string };

/** The `kept` of such a step. */
export const keepPlaceIn = (section: { place: Place | undefined; houseNumber: string; wayNumber: string }) =>
  keepIn(section, {
    texts: { houseNumber: ['houseNumber', 'BuildingNumber'], wayNumber: ['wayNumber', 'WayNumber'] },
    values: ['place'],
  });

/** A middle step that asks for a place, its house and its way. */
export abstract class PlaceStep<
  Entries extends PlaceEntries,
  State extends PlaceStepState = PlaceStepState,
> extends WizardStep<Entries, State> {
  state = placeStepState as State;

  /**
   * `fill` calls this before it lays what `kept` reads over the state, so a place left here
   * earlier in this run wins over the saved one.
   */
  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.setState({ place: savedPlace(saved) });
  }

  /**
   * The house and way numbers aren't handed over, so an empty one is no failure here.
   */
  checks(): Check[] {
    return placeChecks(this.state.place);
  }

  protected kitEntries(): Values {
    const { place, houseNumber, wayNumber } = this.state;
    return { place, houseNumber, wayNumber };
  }
}
