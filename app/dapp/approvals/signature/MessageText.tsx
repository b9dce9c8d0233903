import { Fragment } from 'react';
import { Text, type TextProps } from 'react-native';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { MessageLine } from './outlineTypedData';

const INDENT = '\u00a0'.repeat(3);

/** The lines of a message as one text, so that it can be measured and cut short as a whole. */
export function MessageText({ lines, ...props }: { lines: MessageLine[] } & TextProps) {
  const { colors } = useTheme();
  return (
    <Text testID="signature-message" {...props} style={[typography.small, { color: colors.text.default }]}>
      {lines.map(({ depth, name, value }, index) => (
        <Fragment key={index}>
          {(index ? '\n' : '') + INDENT.repeat(depth)}
          {name === undefined ? null : <Text style={typography.smallBold}>{`${name}: `}</Text>}
          {value}
        </Fragment>
      ))}
    </Text>
  );
}
