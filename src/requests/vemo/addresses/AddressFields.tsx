import type { ComponentProps, ReactNode } from 'react';

import { Strings, type TextKey } from '@/app/texts/Strings';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { AnyScreen } from '@/ui/screen/Screen';

import { addressFields, type Address } from './address';

type Input = ComponentProps<typeof LabeledTextInput> & {
  entry: Exclude<keyof Address, 'place' | 'isDefault'>;
  label: TextKey;
  hint?: TextKey;
};

const digits = { entry: 'postalCode', isMandatory: true, keyboardType: 'numeric' } as const;
const billing = { entry: 'billingAddress', label: 'vemo_billing_addres' } as const;

const inputs = {
  house: { entry: 'houseNumber', label: 'house_number', maxLength: 60 },
  way: { entry: 'wayNumber', label: 'way_number', maxLength: 60 },
  building: { entry: 'buildingName', label: 'building_name_vemo', hint: 'enter_building_name_vemo', maxLength: 100 },
  poBox: { ...digits, label: 'po_box_vemo', hint: 'po_box_vemo', maxLength: 100 },
  postalCode: { ...digits, label: 'postal_code', maxLength: 60 },
  billingLine: { ...billing, maxLength: 100 },
  billingLines: { ...billing, maxLength: 20000, isMandatory: true, isMultiline: true, lines: 8 },
} satisfies Record<string, Input>;

type AddressRow = keyof typeof inputs | 'default';

type Props = {
  screen: AnyScreen;
  /** What stands above the map, in this order. */
  rows: AddressRow[];
  value: Address;
  /** Without it the address is only shown. */
  onChange?: (address: Address) => void;
  startsAtDevice?: boolean;
  /** The address may be saved without a place. */
  isPlaceOptional?: boolean;
  /** Between the rows and the map. */
  children?: ReactNode;
};

/** The form of every address that the ERP keeps. */
export function AddressFields({ screen, rows, value, onChange, startsAtDevice, isPlaceOptional, children }: Props) {
  const change = (entries: Partial<Address>) => onChange?.({ ...value, ...entries });

  const renderRow = (row: AddressRow) => {
    if (row === 'default') {
      const toggle = () => change({ isDefault: !value.isDefault });
      return (
        <CheckBoxWithLabel key={row} labelText={Strings.setDefault} isOn={value.isDefault} onCheckChange={toggle} />
      );
    }
    const { entry, label, hint, ...input }: Input = inputs[row];
    return (
      <LabeledTextInput
        key={row}
        {...input}
        field={addressFields[entry]}
        placeholder={Strings[label].trim()}
        differentHintPlaceholder={hint && Strings[hint]}
        editable={!!onChange}
        value={value[entry]}
        onTextChange={(text) => change({ [entry]: text })}
      />
    );
  };

  return (
    <>
      {rows.map(renderRow)}
      {children}
      <PlaceField
        screen={screen}
        label={Strings.map_location}
        value={value.place}
        onChange={(place) => change({ place })}
        locked={!onChange}
        isOptional={isPlaceOptional || !onChange}
        startsAtDevice={startsAtDevice}
      />
    </>
  );
}
