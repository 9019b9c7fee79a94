/*
 * Shows one of two legal texts, chosen by the mode in the navigation parameters. The terms are a
 * plain page, while the disclaimer is an accordion built from disclaimerSections, whose entries
 * hold keys that are looked up in Strings at render. The state keeps the positions of the open
 * sections and matters to the disclaimer alone.
 */
import { View } from 'react-native';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { Accordion } from '@/ui/components/content/Accordion';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorLightestGrey, colorMainApp } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ButterflyPoint } from './ButterflyPoint';
import { disclaimerSections } from './disclaimerSections';
import { TariffTable } from './TariffTable';
import { TermsOfUse } from './TermsOfUse';

type State = { arrayExpandedDisclaimer: number[] };

/** The terms of use, or the disclaimer with the water tariff. */
export class TermsDisclaimerScreen extends Screen<ParamsOf<'TermsDisclaimerScreen'>, State> {
  state = { ...dialogState, arrayExpandedDisclaimer: [] as number[] };

  render() {
    // Opened without a mode, the screen shows the terms; a mode other than that of the terms leads
    // to the disclaimer.
    const { comingFromMode = MODES.MODE_TERMS_OF_USE } = this.params;
    const isTerms = comingFromMode === MODES.MODE_TERMS_OF_USE;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={isTerms ? Strings.terms_conditions : Strings.disclaimer}
        background={isTerms ? undefined : colorLightestGrey}
      >
        {isTerms ? <TermsOfUse /> : this._renderDisclaimer()}
      </ScreenFrame>
    );
  }

  /**
   * The accordion reports the full list of open positions, which replaces the old one in the
   * state. Positions follow the order of disclaimerSections.
   */
  _renderDisclaimer() {
    return (
      <View style={styles.page}>
        <Accordion
          entries={disclaimerSections.map(({ title, icon, points }) => ({
            title: Strings[title],
            before: <CustomIcon name={icon} size={rem(20)} color={colorMainApp} />,
            // An empty list of points is the sign for the tariff table, so a new section needs at
            // least one point or it would show the tariff too.
            renderBody: () =>
              points.length > 0 ? (
                points.map((point) => <ButterflyPoint key={point} text={Strings[point]} />)
              ) : (
                <TariffTable />
              ),
          }))}
          openEntries={this.state.arrayExpandedDisclaimer}
          onChange={(arrayExpandedDisclaimer) => this.setState({ arrayExpandedDisclaimer })}
        />
      </View>
    );
  }
}

const styles = createStyles(() => ({ page: { padding: rem(12) } }));
