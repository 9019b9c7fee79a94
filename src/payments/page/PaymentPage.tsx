import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { EndPoints } from '@/app/server/EndPoints';
import { Strings } from '@/app/texts/Strings';
import { PostedPage } from '@/platform/PostedPage';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** How long a page may load, or stand, before a way out is offered. */
const PATIENCE = { loading: 15_000, standing: 120_000 };

const isLastAddress = (address: string, trackingId: string) =>
  [
    `PaymentMessage${trackingId}`,
    `APPaymentMsg${trackingId}`,
    'session_timeout.html',
    'PG/transactiondeclined.htm',
  ].some((ending) => address.endsWith(ending));

type Props = { trackingId: string; onEnd: () => void; onLeave: () => void };

/** The utility's payment page, up to its last address. */
export function PaymentPage({ trackingId, onEnd, onLeave }: Props) {
  const [isLoading, setLoading] = useState(true);
  const [isStuck, setStuck] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setStuck(true), isLoading ? PATIENCE.loading : PATIENCE.standing);
    return () => clearTimeout(timer);
  }, [isLoading]);

  return (
    <>
      <View style={CommonStyles.container}>
        <PostedPage
          title={Strings.payment_page}
          address={EndPoints.PAY_BILL_WEB_VIEW}
          body={`TrackingID=${trackingId}`}
          onAddress={(address) => isLastAddress(address, trackingId) && onEnd()}
          onLoading={setLoading}
          onTrouble={() => setStuck(true)}
        />
        {isLoading && (
          <View style={[CommonStyles.containerCenterContents, styles.spinner]}>
            <ActivityIndicator aria-label={Strings.please_wait} size="large" color={colorMainApp} />
          </View>
        )}
      </View>
      {isStuck && (
        <View style={styles.wayOut}>
          <Text role="alert" style={[CommonStyles.normalText, styles.text]}>
            {Strings.payment_page_stuck}
          </Text>
          <AppButton isOutlineButton btnText={Strings.payment_page_leave} btnClickEvent={onLeave} />
        </View>
      )}
    </>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  spinner: { pointerEvents: 'none' },
  wayOut: { padding: rem(12), backgroundColor: colorLightestGrey },
  text: { fontSize: rem(12), fontFamily: fontRegular, textAlign: 'center' },
}));
