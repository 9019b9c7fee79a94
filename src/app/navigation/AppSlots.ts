import type { ComponentType } from 'react';

type Name = 'DashboardScreen' | 'NewDashboardScreen' | 'MyRequestScreen' | 'Settings' | 'PendingTaskSheet';

/** What one feature shows inside its screens although another one owns it. The root fills them in. */
export const AppSlots = {} as Record<Name, ComponentType<any>>;
