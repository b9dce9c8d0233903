import { Circle, G, Path, Rect } from 'react-native-svg';
import type { PictureColors } from './colors';
import { HeronFigure } from './HeronFigure';
import { Coin, Reeds, Spark } from './things';

/** Two herons meet over a present, on 350 by 200. The invitation posters are drawn from it too. */
export const InvitationScene = ({ colors, water }: { colors: PictureColors; water: string }) => (
  <G>
    <Circle cx={175} cy={112} r={92} fill={colors.sunTint} opacity={0.55} />
    <Circle cx={175} cy={112} r={66} fill={colors.sunTint} />
    <Reeds colors={colors} transform="translate(18 182) scale(0.800)" />
    <Reeds colors={colors} transform="translate(332 184) scale(-0.650 0.650)" />
    <HeronFigure colors={colors} wing={water} transform="translate(26 22) scale(0.620)" />
    <HeronFigure colors={colors} wing={water} transform="translate(322 40) scale(-0.560 0.560)" />
    <Coin colors={colors} mark="heart" transform="translate(176 62) rotate(-10) scale(0.900)" />
    <Coin colors={colors} mark="gem" transform="translate(198 96) rotate(16) scale(0.560)" />
    <Coin colors={colors} mark="gem" transform="translate(152 98) rotate(-22) scale(0.420)" />
    <Spark colors={colors} transform="translate(210 30) scale(0.800)" />
    <Spark colors={colors} transform="translate(146 26) scale(0.500)" />
    <Path
      d="M175 130C160 108 146 122 160 130zM175 130C190 108 204 122 190 130z"
      fill="none"
      stroke={colors.warm}
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Rect x={145} y={140} width={60} height={44} rx={5} fill={colors.warmShade} />
    <Rect x={140} y={130} width={70} height={15} rx={5} fill={colors.warm} />
    <Rect x={169} y={130} width={12} height={54} fill={colors.paper} />
    <Path d="M0 172C50 162 110 170 175 175C240 180 300 174 350 166V200H0z" fill={water} />
    <Path
      d="M66 186H104M244 190H290M160 191H192"
      stroke={colors.paper}
      strokeWidth={2.5}
      strokeLinecap="round"
      opacity={0.5}
    />
  </G>
);
