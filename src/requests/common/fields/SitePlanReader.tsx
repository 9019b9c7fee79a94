import { useRef, type ComponentProps } from 'react';

import { isStoredFile } from '@/app/device/attachments';
import { isUnset } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { documentParts } from '@/requests/common/documents';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { hasFile, slotFields } from '@/ui/forms/slots';

import { placeFrom } from './place';
import { siteFields, siteFrom, withoutPlan, type Site } from './site';

/** What `DocumentSlots` takes, with the one slot of the plan. */
type Props = ComponentProps<typeof DocumentSlots> & {
  value: Site;
  onChange: (site: Site) => void;
  /** A request that was sent back has only a changed plan read. */
  isEdit: boolean;
  /** The reader is asked as by a guest. */
  withoutToken?: boolean;
};

/** The site plan, and the button that has the server read it. */
export function SitePlanReader({ value, onChange, isEdit, withoutToken, ...documents }: Props) {
  const { screen, arrayAttachments } = documents;
  /** Since it was last read; not known until either has happened here. */
  const isChanged = useRef<boolean>(undefined);

  const read = () =>
    screen.callServer({
      operation: 'CHECK_KROOKI_DOCUMENT',
      token: withoutToken ? '' : undefined,
      form: new Form()
        .text('SourceType', 'Mobile')
        .and(documentParts(arrayAttachments.map((slot) => ({ ...slot, id: 'GetRedaviDoc' })))),
      latest: 'sitePlan',
      offline: 'silent',
      failures: 'plain',
      onSuccess: ({ isSuccess, errorMsgAR, errorMsgEN, latitude, longitude, PlotNumber, Area, KrookyNumber }) => {
        if (isUnset(isSuccess)) {
          isChanged.current = false;
          onChange({ ...value, krookiEditable: true });
          return screen._showErrorDialog(false, byLanguage(errorMsgEN, errorMsgAR));
        }
        const place = placeFrom({ Latitude: latitude, Longitude: longitude }, 'given');
        if (place.isUnset) return screen._showErrorDialog(false, Strings.err_msg_some_error_occurred);
        isChanged.current = false;
        onChange(
          siteFrom(place, {
            plotNumber: PlotNumber,
            plotArea: Area,
            krookiNumber: KrookyNumber,
            xCoordinate: latitude,
            yCoordinate: longitude,
          }),
        );
      },
    });

  const upload = () => {
    const [slot] = arrayAttachments;
    const { files } = slotFields(slot);
    const isKnown = isEdit && !(isChanged.current ?? !isStoredFile(slot.attachmentFile));
    const passes = screen.passes([
      [!hasFile(slot), Strings.err_msg_upload_documents, files],
      [isKnown, Strings.upload_document_right, files],
    ]);
    if (passes) read();
  };

  return (
    <>
      <DocumentSlots
        {...documents}
        oneDocument
        oncheckdocument
        onDocumentPickedSuccess={(slots) => {
          isChanged.current = true;
          documents.onDocumentPickedSuccess?.(slots);
        }}
        onChildItemDeleted={(slots, token) => {
          isChanged.current = true;
          documents.onChildItemDeleted?.(slots, token);
          onChange(withoutPlan(value));
        }}
      />
      <FieldGroup field={siteFields.upload} value={value.krookiEditable || value.xCoordinate}>
        <AppButton btnText={Strings.read_site_plan} btnClickEvent={upload} />
      </FieldGroup>
    </>
  );
}
