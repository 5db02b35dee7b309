import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon, type KVIconProps } from '../KVIcon';
import { KVPressable, type KVPressableProps } from '../KVPressable';
import { KVText, type KVTextProps, type TextSize } from '../KVText';
import { useKVStyles } from '../scaling';
import { baseTheme } from './baseTheme';

const { color } = baseTheme;

type Look = { box: ViewStyle; label: string };

const VARIANTS = {
  'solid-primary': { box: { backgroundColor: color['primary-green500'] }, label: color.white },
  'solid-secondary': { box: { backgroundColor: color.gray700 }, label: color.white },
  'solid-assistive': { box: { backgroundColor: color.gray100 }, label: color.gray700 },
  'outline-primary': {
    box: { borderWidth: 1, borderColor: color['primary-green500'] },
    label: color['primary-green500'],
  },
  'outline-secondary': { box: { borderWidth: 1, borderColor: color.gray100 }, label: color.gray700 },
  'white-assistive': { box: { backgroundColor: color.white }, label: color.gray700 },
} satisfies Record<string, Look>;

/** The look of a disabled button, by the first word of its variant. */
const DISABLED: Record<string, Look> = {
  solid: { box: { backgroundColor: color.gray200 }, label: color.white },
  outline: { box: { borderColor: color.gray100 }, label: color.gray200 },
  white: { box: { backgroundColor: color.white }, label: color.gray200 },
};

const SIZES = {
  32: { paddingVertical: 6, text: 'b5', radius: 6 },
  40: { paddingVertical: 10, text: 'b5', radius: 8 },
  48: { paddingVertical: 12, text: 'b4', radius: 8 },
  56: { paddingVertical: 14, text: 'b3', radius: 8 },
} satisfies Record<number, { paddingVertical: number; text: TextSize; radius: number }>;

export type ButtonProps = Omit<KVPressableProps, 'children'> & {
  text: string;
  variant?: keyof typeof VARIANTS;
  size?: keyof typeof SIZES;
  icon?: KVIconProps & { position?: 'left' | 'right' };
  /** Points between label and icon. */
  gap?: number;
  textStyle?: Omit<KVTextProps, 'children'>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A button in several sizes and looks. It looks the same while pressed, unless `style` is a function. */
export function Button(props: ButtonProps) {
  const {
    text,
    variant = 'solid-primary',
    size = 56,
    icon,
    gap = 0,
    textStyle,
    style,
    containerStyle,
    ...rest
  } = props;
  const { adjustScale } = useKVStyles();
  const look: Look = VARIANTS[variant];
  const disabledLook = rest.disabled ? DISABLED[variant.slice(0, variant.indexOf('-'))] : undefined;
  const { position = 'right', ...iconProps } = icon ?? {};
  const box: ViewStyle = {
    flexDirection: position === 'left' ? 'row-reverse' : 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap,
    borderRadius: SIZES[size].radius,
    // The border is part of the height: buttons of one size stand side by side.
    paddingVertical: adjustScale(SIZES[size].paddingVertical) - (look.box.borderWidth ?? 0),
  };
  return (
    <KVPressable
      accessibilityLabel={text}
      pressedOpacity={1}
      {...rest}
      style={(state) => [
        box,
        look.box,
        disabledLook?.box,
        typeof style === 'function' ? style(state) : style,
        containerStyle,
      ]}
    >
      <KVText
        size={SIZES[size].text}
        weight="600"
        textAlign="center"
        color={disabledLook?.label ?? look.label}
        containerStyle={{ flexShrink: 1 }}
        {...textStyle}
      >
        {text}
      </KVText>
      {icon && <KVIcon {...iconProps} />}
    </KVPressable>
  );
}
