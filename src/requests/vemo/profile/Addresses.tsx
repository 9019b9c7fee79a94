import { useState } from 'react';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { BillToSiteRecord, ShipToSiteRecord } from '@/app/replies/erp';
import { Strings } from '@/app/texts/Strings';
import { placeOfSite, type Place } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { isDefault, type Site } from '@/requests/vemo/addresses/address';
import { fullAddress, SiteList, siteStyles } from '@/requests/vemo/addresses/SiteList';
import { SmallButton } from '@/requests/vemo/addresses/SmallButton';
import { Text } from '@/ui/components/Text';
import type { AnyScreen } from '@/ui/screen/Screen';
import { CommonStyles } from '@/ui/theme/CommonStyles';

/** So many sites are listed until all are asked for. */
const FIRST_SITES = 2;

/** Shows where a site is, or the device in place of one that is nowhere. Nothing that it shows is sent. */
function SiteMap({ screen, site, opensMap = false }: { screen: AnyScreen; site?: Site; opensMap?: boolean }) {
  const [moved, setMoved] = useState<{ from?: Site; to: Place }>();
  const place = moved && moved.from === site ? moved.to : placeOfSite(site);
  return (
    <PlaceField
      screen={screen}
      label={Strings.map_location}
      isOptional
      value={place}
      onChange={(to) => setMoved({ from: site, to })}
      startsAtDevice
      locked={!opensMap && !!place.curAddress}
      mayOpen={() => opensMap}
    />
  );
}

type BillToProps = { screen: AnyScreen; site: BillToSiteRecord; onEdit: () => void };

export const BillToAddress = ({ screen, site, onEdit }: BillToProps) => (
  <>
    <View style={[siteStyles.box, siteStyles.marked]}>
      <Text style={CommonStyles.normalText}>{site.Address1}</Text>
      <View style={siteStyles.row}>
        <SmallButton glyph="pencil" text={Strings.edit} onPress={onEdit} />
      </View>
    </View>
    <SiteMap screen={screen} site={site} opensMap />
  </>
);

type ShipToProps = {
  screen: AnyScreen;
  sites: ShipToSiteRecord[];
  /** Without a site: a new one. */
  onEdit: (site?: ShipToSiteRecord) => void;
  onMakeDefault: (site: ShipToSiteRecord) => void;
};

export function ShipToAddresses({ screen, sites, onEdit, onMakeDefault }: ShipToProps) {
  const [viewAll, setViewAll] = useState(false);
  const [touched, setTouched] = useState<ShipToSiteRecord>();
  const sorted = [...sites.filter(isDefault), ...sites.filter((site) => !isDefault(site))];
  return (
    <>
      <View style={siteStyles.row}>
        <SmallButton isOutlined glyph="ios-add-circle-outline" text={Strings.add_new_address} onPress={onEdit} />
        <SmallButton
          isOutlined
          glyph={viewAll ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
          text={viewAll ? Strings.view_less : Strings.view_all}
          onPress={() => setViewAll(!viewAll)}
        />
      </View>
      <SiteMap screen={screen} site={sorted[0]} />
      <SiteList
        screen={screen}
        sites={viewAll ? sorted : sorted.slice(0, FIRST_SITES)}
        selected={sites.find((site) => site === touched) ?? sites.find(isDefault)}
        describe={(site) => textOf(site.MapLocation) || fullAddress(site)}
        defaultTexts={[Strings.setasdefault, Strings.vemo_profile_default_question]}
        onSelect={setTouched}
        onEdit={onEdit}
        onMakeDefault={onMakeDefault}
      />
    </>
  );
}
