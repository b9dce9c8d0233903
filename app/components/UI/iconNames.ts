import type { IconSet } from './Icon';

/** Names that screens use for glyphs which their set has renamed since. */
const renamed: Partial<Record<IconSet, Record<string, string>>> = {};

/** The present name of a glyph: Ionicons no longer has one drawing for each system. */
export function glyphName(set: IconSet, name: string): string {
  return renamed[set]?.[name] ?? (set === 'Ionicons' ? name.replace(/^(ios|md)-/, '') : name);
}
