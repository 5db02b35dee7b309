import { useQuery } from '@tanstack/react-query';
import { carQuery } from '@/api/queries/cars';
import type { CarGradeSpec } from '@/api/queries/cars.types';
import type { ScreenProps } from '@/core/navigation';
import type { ImageKey } from '@/design-system/assetRegistry';
import { KVDivider } from '@/design-system/KVDivider';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';
import { FieldSectionLayout } from '@/design-system/ui-kit';
import { DefaultSpecField } from '../car/CarField';
import { SizeSpecField } from '../car/SizeSpecField';
import { SpecPage } from './SpecPage';
import { type SizeRow, selectDetailSpecToList, selectSizeSpecList, selectTireSpecList } from './specRows';

type MeasuresProps = { title: string; img: ImageKey; rows: SizeRow[]; unit?: string };

/** A drawing of the car with numbers on it, and the measure behind each number. */
function Measures({ title, img, rows, unit = '' }: MeasuresProps) {
  const { adjustScale } = useKVStyles();
  return (
    <>
      <KVDivider size={8} />
      <FieldSectionLayout
        title={title}
        fieldHeaderComponent={
          <KVImage
            img={img}
            width={adjustScale(300)}
            height={adjustScale(134)}
            resizeMode="contain"
            containerStyle={{ alignItems: 'center' }}
          />
        }
        itemList={rows}
        renderItem={({ order, title: name, content }) => (
          <SizeSpecField order={order} title={name} content={content && content + unit} />
        )}
      />
    </>
  );
}

const Spec = ({ grade }: { grade: CarGradeSpec }) => (
  <>
    <FieldSectionLayout
      title="주요 제원"
      itemList={selectDetailSpecToList(grade)}
      renderItem={(row) => <DefaultSpecField {...row} />}
    />
    {grade.spec?.size && <Measures title="크기" img="image_car_size" rows={selectSizeSpecList(grade)} unit=" mm" />}
    {grade.spec?.wheel && <Measures title="타이어" img="image_car__tyre" rows={selectTireSpecList(grade)} />}
  </>
);

export default function SpecDetailScreen({ route, navigation }: ScreenProps<'CarSpecDetail'>) {
  const { gradeId } = route.params;
  const grade = useQuery(carQuery.getGradeDetail({ gradeId }));
  return (
    <SpecPage title="제원" errorSubject="제원을" query={grade} navigation={navigation}>
      {(data) => <Spec grade={data} />}
    </SpecPage>
  );
}
