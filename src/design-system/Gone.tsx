import type { StyleProp, ViewStyle } from 'react-native';
import { KVEmptyContents } from './KVEmptyContents';
import { KVText } from './KVText';
import { useKVTheme } from './theme';

type Props = {
  title: string;
  description?: string;
  /** Leads to what is still there. */
  buttonTitle?: string;
  onPress?: () => unknown;
};

/** Takes the place of a record that the server does not have. */
export const Gone = ({ title, description, buttonTitle, onPress }: Props) => (
  <KVEmptyContents
    hasFailed
    emptyIcon="icon-info-80"
    emptyTitle={title}
    emptyDescription={description}
    buttonTitle={buttonTitle}
    onButtonPress={onPress}
    style={{ backgroundColor: 'transparent' }}
  />
);

/** The same in one line, for a section of a page. */
export const GoneLine = ({ title, style }: { title: string; style?: StyleProp<ViewStyle> }) => (
  <KVText b5 color={useKVTheme().gray500} containerStyle={style}>
    {title}
  </KVText>
);
