import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { CardBox } from '@/shared/paying/CardBox';
import { CardKeeper, cardsState } from '@/shared/paying/CardKeeper';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { NoCards } from './NoCards';

/** The cards that earlier payments have saved. */
export class SavedCards extends CardKeeper {
  state = cardsState;

  render() {
    const { arraySaveCard } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.saved_Card}>
        <View style={styles.list}>
          {arraySaveCard?.length === 0 && <NoCards />}
          {arraySaveCard?.map((card) => (
            <CardBox key={card.Token} card={card} onDelete={this._onDeletePressed} />
          ))}
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({ list: { flexGrow: 1, paddingHorizontal: rem(16), paddingTop: rem(6) } }));
