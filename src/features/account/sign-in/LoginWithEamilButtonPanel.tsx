import { Fragment } from 'react';
import type { RouteName } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';

type Item<Name extends RouteName> = { screenName: Name; title: string };
type Props<Name extends RouteName> = {
  buttonList: readonly Item<Name>[];
  onPress: (screenName: Name) => unknown;
};

/** A row of small links to other screens of the sign-in. */
export function LoginWithEamilButtonPanel<Name extends RouteName>({ buttonList, onPress }: Props<Name>) {
  const { gray200, gray500 } = useKVTheme();
  return (
    <RowView justifyContent="center" gap={16}>
      {buttonList.map(({ screenName, title }, index) => (
        <Fragment key={screenName}>
          <KVPressable onPress={() => onPress(screenName)}>
            <KVText b5 color={gray500}>
              {title}
            </KVText>
          </KVPressable>
          {index < buttonList.length - 1 && <KVDivider type="vertical" size={12} color={gray200} />}
        </Fragment>
      ))}
    </RowView>
  );
}
