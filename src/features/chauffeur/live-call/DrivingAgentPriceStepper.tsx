import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { Button } from '@/design-system/ui-kit';

/** Milliseconds between the steps of a button that is held. */
const REPEAT = 200;

/** The properties of a button that steps when it is pressed, and again and again while it is held. */
function useHeldPress(step: () => void, isDisabled: boolean) {
  const latest = useRef(step);
  latest.current = step;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasStepped = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a disabled button does not report its release
  useEffect(() => () => clearTimeout(timer.current), [isDisabled]);
  const hold = () => {
    clearTimeout(timer.current);
    hasStepped.current = true;
    latest.current();
    timer.current = setTimeout(hold, REPEAT);
  };
  return {
    disabled: isDisabled,
    onPressIn: hold,
    onPressOut: () => clearTimeout(timer.current),
    // Screen readers call only `onPress`, without `onPressIn`.
    onPress: () => {
      if (!hasStepped.current) latest.current();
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
  const minus = useHeldPress(props.onPressMinus, isDisableMinus);
  const plus = useHeldPress(props.onPressPlus, isDisablePlus);
  const { adjustScale } = useKVStyles();
  const icon = (isDisabled: boolean) => ({ opacity: isDisabled ? 0.3 : 1 });
  return (
    <View style={{ gap: adjustScale(16) }}>
      <RowView>
        <KVIconButton
          icon="icon-minus-circle-28"
          size={28}
          label="1,000원 낮추기"
          {...minus}
          style={icon(isDisableMinus)}
        />
        <KVText dp1 weight="700" accessibilityLiveRegion="polite">{`${addCommas(price)}원`}</KVText>
        <KVIconButton
          icon="icon-plus-circle-28"
          size={28}
          label="1,000원 올리기"
          {...plus}
          style={icon(isDisablePlus)}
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
