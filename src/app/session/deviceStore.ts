import AsyncStorage from '@react-native-async-storage/async-storage';

import { newQueue } from '@/app/helpers/newQueue';
import { logError } from '@/platform/log';
import { secrets } from '@/platform/secrets';
import { newPatience } from '@/platform/within';

type Store = { get(key: string): Promise<string | null>; set(key: string, value: string): Promise<void> };

/** A store may refuse, or never answer. What it doesn't take holds in memory all the same, and goes out to it at the next chance. */
function withMemory(store: Store) {
  const inTurn = newQueue();
  /** As it was last read or written. */
  const known = new Map<string, string | null>();
  const unwritten = new Set<string>();
  const inTime = newPatience();

  async function writeRest() {
    for (const key of unwritten) {
      const value = known.get(key) ?? '';
      try {
        await inTime(store.set(key, value));
        if (known.get(key) === value) unwritten.delete(key);
      } catch (error) {
        logError(`${key} could not be stored`, error);
      }
    }
  }

  return {
    /** Undefined when it can't be read and never could: that is unknown, and null is nothing. */
    get: (key: string) =>
      inTurn(async () => {
        await writeRest();
        if (unwritten.has(key)) return known.get(key);
        try {
          known.set(key, await inTime(store.get(key)));
        } catch (error) {
          logError(`${key} could not be read`, error);
        }
        return known.get(key);
      }),

    set(key: string, value: string) {
      known.set(key, value);
      unwritten.add(key);
      return inTurn(writeRest);
    },

    /** What another tab has stored since is newer. */
    dropUnwritten: () => unwritten.clear(),
  };
}

/** What the device keeps from one start to the next. Neither a read nor a write ever fails its caller. */
export const deviceStore = withMemory({
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
});

/** The same for passwords and tokens. */
export const secretStore = withMemory(secrets);
