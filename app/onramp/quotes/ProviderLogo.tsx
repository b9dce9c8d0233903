import { useState } from 'react';
import { ThemedTitle } from 'app/components/UI/text/ThemedTitle';
import { RemoteImage } from 'app/components/UI/TokenLogos/RemoteImage';
import { useAssetFromTheme } from 'app/theme/theme';
import type { ProviderRecord } from '../client/records';

/** The provider's logo for the theme, or its name when it has none or the picture does not load. */
export function ProviderLogo({ provider: { name, logos } }: { provider: ProviderRecord }) {
  const uri = useAssetFromTheme(logos?.light, logos?.dark);
  const [broken, setBroken] = useState<string>();
  if (!uri || uri === broken)
    return (
      <ThemedTitle numberOfLines={1} style={{ flexShrink: 1 }}>
        {name}
      </ThemedTitle>
    );
  return (
    <RemoteImage
      source={{ uri }}
      accessibilityLabel={name}
      resizeMode="contain"
      placeholderStyle={{ backgroundColor: 'transparent' }}
      onError={() => setBroken(uri)}
      style={{ width: Math.min(logos?.width ?? 100, 140), height: Math.min(logos?.height ?? 24, 40) }}
    />
  );
}
