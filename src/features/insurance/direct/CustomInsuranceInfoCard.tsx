import { useState } from 'react';
import { View } from 'react-native';
import { KVButton } from '@/design-system/KVButton';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { Bullet } from '@/design-system/ui-kit/Bullet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { DirectInsurerInfo, InsuranceInfoRow } from '../insurers';

type Props = Pick<DirectInsurerInfo, 'companyIcon' | 'companyName' | 'desc' | 'footer' | 'infoList'> & {
  onRegisterWithInternetPress?: () => unknown;
};

const createStyles = ({ adjustScale, white, gray50 }: StyleValues) =>
  ({
    card: { borderRadius: adjustScale(8), padding: adjustScale(16), backgroundColor: white },
    header: { alignItems: 'flex-start' },
    names: { flex: 1, gap: adjustScale(8) },
    logo: {
      width: adjustScale(32),
      height: adjustScale(32),
      borderRadius: adjustScale(16),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: gray50,
    },
    panel: {
      marginTop: adjustScale(16),
      padding: adjustScale(12),
      gap: adjustScale(8),
      borderRadius: adjustScale(8),
      backgroundColor: gray50,
    },
    row: { flexDirection: 'row' },
    discountTexts: { flex: 1 },
    footnote: { fontSize: adjustScale(8), lineHeight: adjustScale(16), marginVertical: adjustScale(16) },
  }) as const;

function Discount({ mainText, mainHighlightText = '', subText }: InsuranceInfoRow) {
  const { styles, gray500, info } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      <Bullet />
      <View style={styles.discountTexts}>
        <KVHighlightText
          b5
          weight="500"
          color={gray500}
          text={mainText}
          highlightText={mainHighlightText}
          highlightColor={info}
          highlightWeight="600"
        />
        {!!subText && (
          <KVText b5 weight="400" color={gray500}>
            {subText}
          </KVText>
        )}
      </View>
    </View>
  );
}

/** One insurer. A tap shows its discounts. */
export function CustomInsuranceInfoCard(props: Props) {
  const { companyIcon, companyName, desc, footer, infoList, onRegisterWithInternetPress } = props;
  const [isExpanded, setIsExpanded] = useState(false);
  const { styles, white, gray500, gray400, 'primary-green600': primaryGreen600 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.card}>
      <KVPressable aria-expanded={isExpanded} onPress={() => setIsExpanded(!isExpanded)}>
        <RowView gap={8} style={styles.header}>
          <View style={styles.names}>
            <RowView gap={8} justifyContent="flex-start">
              <View style={styles.logo}>
                <KVIcon icon={companyIcon} size={20} />
              </View>
              <KVText b3 weight="600">
                {companyName}
              </KVText>
            </RowView>
            <KVText b5 color={gray500}>
              {desc}
            </KVText>
          </View>
          <KVIcon icon={isExpanded ? 'icon-caret-up-24' : 'icon-caret-down-24'} />
        </RowView>
        {isExpanded && (
          <View style={styles.panel}>
            {infoList.map((row) => (
              <Discount key={row.mainText} {...row} />
            ))}
          </View>
        )}
        <KVText weight="400" color={gray400} style={styles.footnote}>
          {footer}
        </KVText>
      </KVPressable>
      {onRegisterWithInternetPress && (
        <KVButton
          text="인터넷 가입"
          size="padding-width"
          color={white}
          textColor={primaryGreen600}
          buttonStyle={{ borderWidth: 1, borderColor: primaryGreen600 }}
          onPress={onRegisterWithInternetPress}
        />
      )}
    </View>
  );
}
