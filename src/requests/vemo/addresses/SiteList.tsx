import { View } from 'react-native';

import { makeCommaSeperated } from '@/app/helpers/CommonUtils';
import type { ShipToSiteRecord } from '@/app/replies/erp';
import { Strings } from '@/app/texts/Strings';
import { ChoiceRow } from '@/ui/components/fields/ChoiceRow';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import type { AnyScreen } from '@/ui/screen/Screen';
import { colorMainBlue, colorMainWhite, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { isDefault } from './address';
import { SmallButton } from './SmallButton';

export const fullAddress = (site: ShipToSiteRecord) =>
  makeCommaSeperated(site.HouseNumber, site.BuildingName, site.WayNumber, site.MapLocation);

type Props = {
  screen: AnyScreen;
  sites: ShipToSiteRecord[];
  selected?: ShipToSiteRecord;
  describe: (site: ShipToSiteRecord) => string;
  /** On the button that makes a site the default, and in the question that follows it. */
  defaultTexts: [button: string, question: string];
  onSelect: (site: ShipToSiteRecord) => void;
  onEdit: (site: ShipToSiteRecord) => void;
  onMakeDefault: (site: ShipToSiteRecord) => void;
};

/** The customer's delivery sites, a box for each. */
export function SiteList({ screen, sites, selected, describe, defaultTexts: [button, question], ...events }: Props) {
  const askForDefault = async (site: ShipToSiteRecord) => {
    if (await screen.confirm({ text: question, noText: Strings.no })) events.onMakeDefault(site);
  };

  return sites.map((site) => {
    const text = describe(site) || site.Location;
    const isSelected = !!selected && site.Location === selected.Location;
    return (
      <View
        key={site.Location}
        role="group"
        aria-label={text}
        style={[siteStyles.box, isSelected && siteStyles.marked]}
      >
        <ChoiceRow
          role="radio"
          name={text}
          isOn={isSelected}
          color={colorMainBlue}
          onPress={() => events.onSelect(site)}
        >
          <Text style={[CommonStyles.normalText, styles.text]}>{text}</Text>
        </ChoiceRow>
        <View style={siteStyles.row}>
          <SmallButton glyph="pencil" text={Strings.edit} onPress={() => events.onEdit(site)} />
          {isDefault(site) ? (
            <View style={styles.badge}>
              <Glyph name="check" size={rem(16)} color={colorMainWhite} />
              <Text style={CommonStyles.tableHeadingBoldText}>{Strings.default}</Text>
            </View>
          ) : (
            <SmallButton glyph="check" text={button} onPress={() => askForDefault(site)} />
          )}
        </View>
      </View>
    );
  });
}

export const siteStyles = createStyles(() => ({
  box: {
    paddingHorizontal: rem(12),
    paddingTop: rem(8),
    borderWidth: rem(1.5),
    borderColor: colorTextBoxGrey,
    borderRadius: rem(6),
  },
  marked: { borderColor: colorMainBlue },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: rem(10) },
}));

const styles = createStyles(() => ({
  text: { flex: 1, marginHorizontal: rem(8) },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(4),
    paddingHorizontal: rem(10),
    paddingVertical: rem(4),
    borderRadius: rem(14),
    backgroundColor: colorMainBlue,
  },
}));
