import type { ComponentType, ReactNode } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { useKVStyles } from '@/design-system/scaling';

/** The library's browser types leave out that `Defs` takes children. */
const Definitions = Defs as unknown as ComponentType<{ children: ReactNode }>;

/** In points of the drawing, which is 260 by 140. */
const [CENTER_X, CENTER_Y, RADIUS, THICKNESS] = [130, 125, 115, 10];

/** The point of the half circle at a percentage: 0 is its left end, 50 the top, 100 its right end. */
function pointAt(percent: number) {
  const angle = Math.PI * (1 - percent / 100);
  return { x: CENTER_X + RADIUS * Math.cos(angle), y: CENTER_Y - RADIUS * Math.sin(angle) };
}
const arcTo = ({ x, y }: { x: number; y: number }) =>
  `M ${CENTER_X - RADIUS} ${CENTER_Y} A ${RADIUS} ${RADIUS} 0 0 1 ${x} ${y}`;

/** A half circle that is filled up to `gaugePercent`, from 0 to 100. */
export function GaugeChart({ gaugePercent }: { gaugePercent: number }) {
  const { adjustScale } = useKVStyles();
  const knob = pointAt(gaugePercent);
  const ring = { fill: 'none', strokeWidth: THICKNESS, strokeLinecap: 'round' } as const;
  return (
    <Svg width={adjustScale(260)} height={adjustScale(140)} viewBox="0 0 260 140">
      <Definitions>
        <LinearGradient id="gauge" x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor="#00BF6F" />
          <Stop offset="1" stopColor="#00D6B2" />
        </LinearGradient>
      </Definitions>
      <Path {...ring} d={arcTo(pointAt(100))} stroke="#EBECF0" />
      {gaugePercent > 0 && <Path {...ring} d={arcTo(knob)} stroke="url(#gauge)" />}
      <Circle cx={knob.x} cy={knob.y} r={10} fill="#00BF6F" />
      <Circle cx={knob.x} cy={knob.y} r={9} fill="none" stroke="#FFFFFF" strokeWidth={2} />
    </Svg>
  );
}
