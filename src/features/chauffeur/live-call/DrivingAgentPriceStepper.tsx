import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVIconButton } from '@/design-system/KVIconButton';
import { LiveText } from '@/design-system/LiveText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { Button } from '@/design-system/ui-kit';

/** Milliseconds between the steps while a button is held. */
const REPEAT_INTERVAL = 200;

/** Props for a button that calls `step` when it is pressed, and repeatedly while it is held. */
function useRepeatingPress(step: () => void, isDisabled: boolean) {
  const latestStep = useRef(step);
  latestStep.current = step;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasStepped = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a button that is disabled while held never calls `onPressOut`
  useEffect(() => () => clearTimeout(timer.current), [isDisabled]);
  const stepAndRepeat = () => {
    clearTimeout(timer.current);
    hasStepped.current = true;
    latestStep.current();
    timer.current = setTimeout(stepAndRepeat, REPEAT_INTERVAL);
  };
  return {
    disabled: isDisabled,
    onPressIn: stepAndRepeat,
    onPressOut: () => clearTimeout(timer.current),
    // Screen readers call only `onPress`, without `onPressIn`.
    onPress: () => {
      if (!hasStepped.current) latestStep.current();
      hasStepped.current = false;
    },
  };
}

type Props = {
  price: number;
  templateList: number[];
  isDisableMinus: boolean;
  isDisablePlus: boolean;
  onPressMinus: () => void;
  onPressPlus: () => void;
  onPressTemplate: (amount: number) => void;
};

/** A price with buttons that raise and lower it. */
export function DrivingAgentPriceStepper(props: Props) {
  const { price, templateList, isDisableMinus, isDisablePlus, onPressTemplate } = props;
  const minus = useRepeatingPress(props.onPressMinus, isDisableMinus);
  const plus = useRepeatingPress(props.onPressPlus, isDisablePlus);
  const { adjustScale } = useKVStyles();
  const iconStyle = (isDisabled: boolean) => ({ opacity: isDisabled ? 0.3 : 1 });
  return (
    <View style={{ gap: adjustScale(16) }}>
      <RowView>
        <KVIconButton
          icon="icon-minus-circle-28"
          size={28}
          label="1,000원 낮추기"
          {...minus}
          style={iconStyle(isDisableMinus)}
        />
        <LiveText dp1 weight="700">{`${addCommas(price)}원`}</LiveText>
        <KVIconButton
          icon="icon-plus-circle-28"
          size={28}
          label="1,000원 올리기"
          {...plus}
          style={iconStyle(isDisablePlus)}
        />
      </RowView>
      <RowView gap={8}>
        {templateList.map((amount) => (
          <Button
            key={amount}
            text={`+${addCommas(amount)}원`}
            variant="outline-secondary"
            size={40}
            onPress={() => onPressTemplate(amount)}
            containerStyle={{ flex: 1 }}
          />
        ))}
      </RowView>
    </View>
  );
}
