/*
 * Lists for each status which parts of a request are open; 1158, for example, opens the place and
 * nothing else.
 */
import { statusTable } from '@/requests/common/statusTable';

export const allows = statusTable({
  new: ['project', 'contact', 'specialRequest', 'place', 'houseAndWay', 'documents'],
  none: ['payment'],
  330: ['payment'],
  1158: ['place'],
  820: ['bankGuarantee'],
  1157: ['bankGuarantee'],
  1159: ['bankGuarantee'],
  247: ['project', 'contact', 'specialRequest', 'place', 'houseAndWay', 'documents'],
  other: ['project', 'contact', 'place', 'houseAndWay', 'documents'],
});
