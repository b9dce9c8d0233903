/*
 * Draws one pressable card for choosing a payment provider, and holds no state of its own. The
 * title and wordmark are shown as given, while the three lines are text keys that go through
 * strings() first.
 */
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { ThemedTitle } from 'app/components/UI/text/ThemedTitle';
import { strings } from 'app/i18n/strings';
import { Row } from '../../parts/Row';
import { SelectableBox } from '../../parts/SelectableBox';
import { Wordmark } from '../../parts/Wordmark';

interface ProviderCardProps {
  title: string;
  /**
   * Handed to Wordmark as text and also built into the testID, so changing it changes the ID by
   * which the card is found.
   */
  logo: string;
  /** Keys of three texts: the main point, the ways to pay, and the small print. */
  lines: [string, string, string];
  onPress: () => void;
}

export const ProviderCard = ({
  title,
  logo,
  lines: [point, ways, smallPrint],
  onPress,
}: ProviderCardProps) => (
  <SelectableBox highlighted testID={`provider ${logo}`} onPress={onPress}>
    <Row>
      <ThemedTitle style={{ flex: 1 }}>{title}</ThemedTitle>
      <Wordmark>{logo}</Wordmark>
    </Row>
    <ThemedText bold noMargin>
      {strings(point)}
    </ThemedText>
    <ThemedText noMargin>{strings(ways)}</ThemedText>
    <ThemedText small grey noMargin>
      {strings(smallPrint)}
    </ThemedText>
  </SelectableBox>
);
