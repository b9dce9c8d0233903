import { StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText, type ShopTextProps } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { AskRecord } from 'app/service/records/orders';
import { dateTimeText } from 'app/service/texts/dateTimeText';
import { formatTokenId } from 'app/service/texts/stages';
import { space } from 'app/theme/scale';

const Row = ({ cells, testID, ink }: { cells: string[] } & Pick<ShopTextProps, 'testID' | 'ink'>) => (
  <View testID={testID} style={styles.row}>
    {cells.map((cell, column) => (
      <ShopText key={column} kind="caption" ink={ink} style={columns[column]}>
        {cell}
      </ShopText>
    ))}
  </View>
);

function timeOf({ chainTime }: AskRecord): string {
  const date = new Date((chainTime ?? NaN) * 1000);
  return Number.isNaN(date.getTime()) ? '--' : dateTimeText(date);
}

/** All offers of a stage, in the back end's order. Undefined until they are known. */
export const AskTable = ({ asks }: { asks: AskRecord[] | undefined }) => (
  <Card title={strings('borvik.list')}>
    <Row
      cells={['transaction.token_id', 'borvik.price', 'borvik.times'].map(key => strings(key))}
      ink="quiet"
    />
    {asks?.length === 0 ? (
      <ShopText ink="quiet" centered>
        {strings('borvik.nft_empty')}
      </ShopText>
    ) : null}
    {asks?.map((ask, index) => (
      <Row
        key={index}
        testID="ask"
        cells={[formatTokenId(ask.stage, ask.tokenId), `${ask.price ?? '--'} LMR`, timeOf(ask)]}
      />
    ))}
  </Card>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: space.s } });
const columns = [{ flex: 3 }, { flex: 4 }, { flex: 7, textAlign: 'right' }] as const;
