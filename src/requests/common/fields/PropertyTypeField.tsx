import { useState, type ComponentProps } from 'react';

import { isSame } from '@/app/helpers/JsonHelpers';
import type { ListRow } from '@/app/replies/lists';
import { Strings } from '@/app/texts/Strings';
import { RequiredActivitiesDialog } from '@/requests/common/blocks/RequiredActivitiesDialog';

import { ListField } from './ListField';

/** The type of property whose waste is not that of a household. */
export const isNonDomestic = (code: unknown) => isSame(code, 2);

type Props = Omit<ComponentProps<typeof ListField>, 'label'> & { activities?: ListRow[] };

/** The type of a property on the sewer. Who picks a non-domestic one is told what that may require. */
export function PropertyTypeField({ activities, onChange, ...list }: Props) {
  const [isTelling, setTelling] = useState(false);
  const close = () => setTelling(false);
  return (
    <>
      <ListField
        {...list}
        label={Strings.property_type}
        isMandatory
        onChange={(code, row) => {
          onChange(code, row);
          setTelling(isNonDomestic(code));
        }}
      />
      <RequiredActivitiesDialog
        isVisible={isTelling}
        htmlContent={activities}
        onClickCancel={close}
        onOkClickAccept={close}
      />
    </>
  );
}
