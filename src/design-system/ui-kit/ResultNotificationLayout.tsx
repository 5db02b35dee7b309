import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVIcon } from '../KVIcon';
import { KVText } from '../KVText';
import { RowView } from '../RowView';
import { useResponsiveStyle } from '../useResponsiveStyle';
import { Button, type ButtonProps } from './Button';

const ICONS = { success: 'icon-check-round-checked', error: 'icon-close-filled-80' } as const;

type ResultNotificationLayoutProps = {
  type: keyof typeof ICONS;
  title: string;
  description?: string;
  /** Buttons side by side at the bottom. Their texts are their keys and must differ. */
  buttonList?: readonly ButtonProps[];
  containerStyle?: StyleProp<ViewStyle>;
};

/** The page after a request: its result, and where to go next. */
export function ResultNotificationLayout(props: ResultNotificationLayoutProps) {
  const { type, title, description, buttonList = [], containerStyle } = props;
  const { gray500, adjustScale } = useResponsiveStyle();
  return (
    <View style={[containerStyle, { flexGrow: 1 }]}>
      <View style={{ flexGrow: 1, alignItems: 'center' }}>
        <KVIcon icon={ICONS[type]} size={64} />
        <KVText
          b1
          weight="700"
          textAlign="center"
          accessibilityRole="header"
          containerStyle={{ paddingTop: adjustScale(12), paddingBottom: adjustScale(8) }}
        >
          {title}
        </KVText>
        {!!description && (
          <KVText b5 color={gray500} textAlign="center">
            {description}
          </KVText>
        )}
      </View>
      {buttonList.length > 0 && (
        <RowView gap={12} style={{ paddingVertical: adjustScale(12) }}>
          {buttonList.map((button) => (
            <Button key={button.text} {...button} containerStyle={[{ flex: 1 }, button.containerStyle]} />
          ))}
        </RowView>
      )}
    </View>
  );
}
