import { accounts } from './accounts';
import { auth } from './auth';
import { billing } from './billing';
import { bookings } from './bookings';
import { common } from './common';
import { complaints } from './complaints';
import { connection } from './connection';
import { dashboard } from './dashboard';
import { effluent } from './effluent';
import { laboratory } from './laboratory';
import { meters } from './meters';
import { ownership } from './ownership';
import { payments } from './payments';
import { readings } from './readings';
import { supply } from './supply';
import { tracking } from './tracking';
import { vemo } from './vemo';
import { wastewater } from './wastewater';

export const openers = {
  ...common,
  ...auth,
  ...dashboard,
  ...accounts,
  ...payments,
  ...tracking,
  ...connection,
  ...readings,
  ...billing,
  ...complaints,
  ...meters,
  ...supply,
  ...ownership,
  ...wastewater,
  ...effluent,
  ...vemo,
  ...laboratory,
  ...bookings,
};
