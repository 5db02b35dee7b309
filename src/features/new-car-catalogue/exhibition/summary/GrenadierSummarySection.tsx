import { View } from 'react-native';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { GrenadierSummaryTitle } from '../GrenadierSummaryTitle';
import { GrenadierSummary360Viewer } from './GrenadierSummary360Viewer';
import { GrenadierSummarySlider } from './GrenadierSummarySlider';
import { GrenadierSummarySpecs } from './GrenadierSummarySpecs';
import { GRENADIER_ANGLE_LIST, GRENADIER_EXTERIOR_LIST, GRENADIER_INTERIOR_LIST } from './slides';

const Angles = () => (
  <View>
    <GrenadierSummaryTitle
      title={'BOLD FROM\nEVERY ANGLE'}
      desc="모든 선에는 이유가 있습니다. 짧은 오버행과 높은 차체로 가파른 길도 거침없이 오르내립니다. 접근각 35.5°, 이탈각 36.1°의 여유를 느껴보세요."
    />
    <GrenadierSummarySlider data={GRENADIER_ANGLE_LIST} eventName="GRENADIER_SINGLE_ANGLE_SLIDE" lines={1} />
  </View>
);

const Turntable = () => (
  <View>
    <GrenadierSummaryTitle
      title={'DESIGNED\nTO WORK HARD'}
      desc="험한 길을 달리기 위해 처음부터 새로 설계했습니다. 사다리형 프레임과 상시 사륜구동이 어떤 지형에서도 힘을 전합니다. 좌우로 밀어 구석구석 살펴보세요."
    />
    <GrenadierSummary360Viewer />
  </View>
);

const Exterior = () => (
  <View>
    <GrenadierSummaryTitle title="EXTERIOR" />
    <GrenadierSummarySlider data={GRENADIER_EXTERIOR_LIST} eventName="GRENADIER_EXTERIOR_SLIDE" lines={2} />
  </View>
);

function Interior() {
  const { gray50, adjustScale } = useResponsiveStyle();
  const spacing = adjustScale(32);
  return (
    <View style={{ marginTop: spacing, paddingBottom: spacing, backgroundColor: gray50 }}>
      <GrenadierSummaryTitle title="INTERIOR" />
      <GrenadierSummarySlider data={GRENADIER_INTERIOR_LIST} eventName="GRENADIER_INTERIOR_SLIDE" lines={2} />
    </View>
  );
}

/** Created once: parts that are already shown are not rendered again when another one is added. */
const PARTS = [
  <GrenadierSummarySpecs key="specs" />,
  <Angles key="angles" />,
  <Turntable key="turntable" />,
  <Exterior key="exterior" />,
  <Interior key="interior" />,
];
export const SUMMARY_PART_COUNT = PARTS.length;

/** The long page of the showroom. Only the parts that the user has scrolled near to are rendered. */
export const GrenadierSummarySection = ({ renderedParts }: { renderedParts: number }) => PARTS.slice(0, renderedParts);
