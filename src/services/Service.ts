import type { Caller } from '@/app/navigation/MyNavigation';
import type { ErpCustomerRecord } from '@/app/replies/erp';
import type { ServiceMenuItem } from '@/app/replies/information';
import type { TaskItem } from '@/app/replies/tracking';
import type { PictureName } from '@/ui/art/Picture';
import type { Screens } from '@/ui/screen/lazyScreen';

/** The row that the customer chose and, for a service that needs it, what the ERP says about them. */
export type Choice = { menuItem: ServiceMenuItem; registerId?: ErpCustomerRecord; statusOfVemoUser?: string | number };

/** The screens that show rows of the menu. */
export type Place = 'home' | 'catalogue' | 'prepaid';

/** All that the app around a service knows of it. Each one is the `service.ts` of its folder. */
export type Service = {
  /** Names it in tasks and in the menu. */
  code?: string;
  /** Where the menu has another code for it. */
  menuCode?: string;
  /** Finds it for a row of the menu whose code is unknown. */
  menuId?: number;
  picture: PictureName;
  /** Guests may start it: from everywhere, or from some places. Otherwise a tap leads them to the login. */
  guests?: true | Place[];
  /** A tap starts it without its information page. */
  startsAtOnce?: true;
  /** Its information page asks the ERP about the customer first. */
  needsErpCustomer?: true;
  /** Opens the first step of a new request. */
  start?: (caller: Caller, choice: Choice) => void;
  /** Opens a request that the utility sent back. */
  reopen?: (caller: Caller, task: TaskItem) => void;
  screens: Screens;
};
