import type { IconSet } from './Icon';
import { lineIcons } from './lineIcons';

/** Names that screens use for what is drawn under another name now, by set. */
const renamed: Partial<Record<IconSet, Record<string, string>>> = {};

/** The same drawing stands ready as strokes, whatever set a screen asks for. */
const strokes: Record<string, string> = {
  'Ionicons/information-circle': 'information',
  'Ionicons/share-social': 'share',
  'MaterialCommunityIcons/share-variant': 'share',
  'MaterialCommunityIcons/check': 'checkmark',
  'MaterialCommunityIcons/close': 'close',
  'MaterialCommunityIcons/chevron-right': 'chevron-forward',
  'MaterialCommunityIcons/chevron-left': 'chevron-back',
  'MaterialCommunityIcons/chevron-down': 'chevron-down',
  'MaterialIcons/close': 'close',
  'MaterialIcons/check': 'checkmark',
  'Feather/x': 'close',
  'Feather/check': 'checkmark',
  'EvilIcons/share-apple': 'share',
  'EvilIcons/share-google': 'share',
  'FontAwesome/lock': 'lock-closed',
};

/** The present name of a glyph. Ionicons no longer has one drawing for each system. */
export function glyphName(set: IconSet, name: string): string {
  return renamed[set]?.[name] ?? (set === 'Ionicons' ? name.replace(/^(ios|md)-/, '') : name);
}

export function strokesOf(set: IconSet, name: string): string | undefined {
  // The old cross was small in its square, and its sizes are chosen for that.
  if (name === 'ios-close') return lineIcons[name];
  const glyph = glyphName(set, name).replace(/-(outline|sharp)$/, '');
  return lineIcons[strokes[`${set}/${glyph}`] ?? (set === 'Ionicons' ? glyph : '')];
}
