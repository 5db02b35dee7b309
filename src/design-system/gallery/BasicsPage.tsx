import { View } from 'react-native';
import { InsurerPicture } from '../InsurerPicture';
import { KVAnimation } from '../KVAnimation';
import { KVButton } from '../KVButton';
import { KVIcon } from '../KVIcon';
import { KVIconButton } from '../KVIconButton';
import { KVText, type TextSize } from '../KVText';
import { RowView } from '../RowView';
import { Spinner } from '../Spinner';
import { Sample } from './Sample';

const SIZES: TextSize[] = ['dp2', 'dp1', 'hb', 'hs', 'b1', 'b2', 'b3', 'b4', 'b5', 'dt1', 'dt2'];

export default function BasicsPage() {
  return (
    <View style={{ gap: 24 }}>
      <Sample name="KVText">
        {SIZES.map((size) => (
          <KVText key={size} size={size}>
            {size} 내 차의 모든 순간
          </KVText>
        ))}
        {([400, 500, 600, 700, 800] as const).map((weight) => (
          <KVText key={weight} weight={weight}>
            {weight} 다람쥐 헌 쳇바퀴
          </KVText>
        ))}
      </Sample>
      <Sample name="KVButton">
        <KVButton text="확인" />
        <KVButton text="padding-width" size="padding-width" />
        <KVButton text="disabled" disabled />
        <KVButton text="isLoading" isLoading />
      </Sample>
      <Sample name="KVIcon, KVIconButton, Spinner">
        <RowView gap={8}>
          <KVIcon icon="icon-car-24" />
          <KVIcon icon="icon-car-24" color="#00BF6F" />
          <KVIcon icon="icon-arrow-left-24" rotate={90} />
          <KVIconButton icon="icon-close-24" label="닫기" />
          <Spinner />
        </RowView>
      </Sample>
      <Sample name="InsurerPicture">
        <RowView gap={8}>
          <InsurerPicture logo="/insurance/KB손해보험.png" />
          <InsurerPicture />
        </RowView>
      </Sample>
      <Sample name="KVAnimation">
        <KVAnimation animation="update-car" width={200} aspectRatio={273 / 128} loop />
      </Sample>
    </View>
  );
}
