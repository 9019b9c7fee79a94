import type { TaskItem } from '@/app/replies/tracking';
import { Form } from '@/app/server/Form';

/** How `GET_PANNEL_DATE` asks for what the server keeps of a request. */
export const savedRequestForm = (serviceCode: string, processId?: TaskItem['ProcessId']) =>
  new Form().text('ServiceCode', serviceCode).text('ProcessID', processId);
