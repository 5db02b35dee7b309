import { ScrollView, View } from 'react-native';
import { push, type ScreenProps } from '@/core/navigation';
import type { ImageKey } from '@/design-system/assetRegistry';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { PageHeading } from '@/design-system/PageHeading';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DottedNotes } from '../DottedNotes';

type Example = {
  label: string;
  correctImage: ImageKey;
  correctText: string;
  wrongImage: ImageKey;
  wrongText: string;
};

const EXAMPLES: Example[] = [
  {
    label: '자동차 사진만 올려주세요',
    correctImage: 'picture-guide-car',
    correctText: '자동차 사진',
    wrongImage: 'picture-guide-none-car',
    wrongText: '셀카, 사물 사진',
  },
  {
    label: '밝은 곳에서 촬영해주세요',
    correctImage: 'picture-guide-light',
    correctText: '밝게 찍힌 사진',
    wrongImage: 'picture-guide-dark',
    wrongText: '어두운 사진',
  },
  {
    label: '가이드에 맞게 촬영해주세요',
    correctImage: 'picture-guide-correct',
    correctText: '전체가 보이는 사진',
    wrongImage: 'picture-guide-close-up',
    wrongText: '너무 가까운 사진',
  },
];

const NOTES = [
  '가이드 영역의 하단 끝부분을 맞춰 촬영해 주세요.',
  '클로즈업 사진은 선택한 손상 부위가 전체적으로 보일 수 있게 촬영해 주세요. (너무 가까운 근접 사진은 인식이 어려워요)',
  '촬영 도중 종료하면 처음부터 다시 시작해야 해요.',
];

const createStyles = ({ adjustScale, basePadding, windowWidth, gray50 }: StyleValues) =>
  ({
    title: { padding: basePadding },
    sections: { padding: basePadding, gap: adjustScale(28) },
    section: { gap: adjustScale(12) },
    // Two pictures fill a row, with a space of 15 between them.
    picture: {
      width: (windowWidth - adjustScale(15) - 2 * basePadding) / 2,
      aspectRatio: 4 / 3,
      borderRadius: adjustScale(2),
      overflow: 'hidden',
    },
    caption: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingVertical: adjustScale(6) },
    notes: { padding: basePadding, backgroundColor: gray50 },
  }) as const;

/** An example of a good photo or a bad one. The service spells the type of a good one `corrent`. */
function VehicleInspectImageWithLabel(props: { type: 'corrent' | 'wrong'; image: ImageKey; text: string }) {
  const { styles, error, success } = useResponsiveStyle(createStyles);
  const isCorrect = props.type === 'corrent';
  return (
    <View style={styles.picture}>
      <KVImage img={props.image} fullWidth aspectRatio={4 / 3} />
      <RowView
        gap={4}
        justifyContent="center"
        style={[
          styles.caption,
          { backgroundColor: isCorrect ? 'rgba(223, 252, 237, 0.9)' : 'rgba(254, 240, 240, 0.9)' },
        ]}
      >
        <KVIcon icon={isCorrect ? 'icon-checked-filled-16' : 'icon-close-filled-16'} size={16} />
        <KVText b5 color={isCorrect ? success : error}>
          {props.text}
        </KVText>
      </RowView>
    </View>
  );
}

function VehicleInspectPictureGuideSection({ label, correctImage, correctText, wrongImage, wrongText }: Example) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.section}>
      <KVText b3 weight="600">
        {label}
      </KVText>
      <RowView>
        <VehicleInspectImageWithLabel type="corrent" image={correctImage} text={correctText} />
        <VehicleInspectImageWithLabel type="wrong" image={wrongImage} text={wrongText} />
      </RowView>
    </View>
  );
}

/** Shows examples of good and bad photos before the user takes some. */
export default function VehicleInspectTakePictureGuideScreen({ route }: ScreenProps<'VehicleInspectTakePictureGuide'>) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <SubScreenView>
      <ScrollView showsVerticalScrollIndicator={false}>
        <View style={styles.title}>
          <PageHeading>{'촬영 전 아래의 내용을\n꼭 확인해주세요!'}</PageHeading>
        </View>
        <KVDivider size={12} />
        <View style={styles.sections}>
          {EXAMPLES.map((example) => (
            <VehicleInspectPictureGuideSection key={example.label} {...example} />
          ))}
        </View>
        <View style={styles.notes}>
          <DottedNotes title="안내사항" notes={NOTES} />
        </View>
      </ScrollView>
      <KVButton
        text="촬영 시작하기"
        onPress={() => push('VehicleInspectTakePicture', { positions: route.params.positions })}
      />
    </SubScreenView>
  );
}
