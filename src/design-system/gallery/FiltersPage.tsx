import { useState } from 'react';
import { View } from 'react-native';
import { KVButton } from '../KVButton';
import { KVEmptyContents } from '../KVEmptyContents';
import { KVRadioButtonBar } from '../KVRadioButtonBar';
import { KVTextInput } from '../KVTextInput';
import { ListBaseFilter } from '../ListBaseFilter';
import { ListSelectableLabel } from '../ListSelectableLabel';
import { ListSortingFilter, type ListSortingFilterProps } from '../ListSortingFilter';
import { OverlayWindow } from '../overlay/OverlayWindow';
import { PagedList } from '../PagedList';
import { useKVTheme } from '../theme';
import { Sample } from './Sample';

const titled = (title: string, id: number) => ({ id, title });
const KINDS = ['전체', '영상', '오디오', '매거진', '꿀팁', '드라이브', '신차 소식', '정비'].map(titled);
const ORDERS = ['최신순', '인기순', '오래된순'].map(titled);
const PAYMENTS = [
  { id: 'INSTALLMENT', text: '할부' },
  { id: 'LEASE', text: '리스' },
  { id: 'CASH', text: '일시불' },
];

function Sorting(props: Pick<ListSortingFilterProps<never, never>, 'hasAutoScroll' | 'selectedItemStyle'>) {
  const [kind, setKind] = useState(0);
  const [order, setOrder] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <ListSortingFilter
      {...props}
      items={KINDS}
      selectedId={kind}
      onItemPress={({ id }) => setKind(id)}
      sort={ORDERS[order]?.title ?? ''}
      onSortPress={() => setIsOpen((isOpen) => !isOpen)}
      sortItems={ORDERS}
      selectedSortId={order}
      onSortItemPress={({ id }) => setOrder(id)}
      isSortDropdownOpened={isOpen}
      containerStyle={{ paddingVertical: 12 }}
    />
  );
}

const MODELS = Array.from({ length: 200 }, (_, id) => ({ id, text: `현대자동차 ${id + 1}번째 모델` }));

/** What `usePages` returns for a list without a further page. */
const LOADED_LIST = {
  isLoadingError: false,
  hasNextPage: false,
  isFetching: false,
  isFetchingNextPage: false,
  isFetchNextPageError: false,
  fetchNextPage: () => {},
  refetch: async () => {},
};

/** A list as long as the app's longest ones. */
function LongList({ onClose }: { onClose: () => void }) {
  const [selected, setSelected] = useState(2);
  const [keyword, setKeyword] = useState('');
  const { white } = useKVTheme();
  const models = MODELS.filter(({ text }) => text.includes(keyword));
  return (
    <OverlayWindow onBack={onClose} label="모델">
      <View style={{ flex: 1, paddingTop: 16, backgroundColor: white }}>
        <KVTextInput
          isSearch
          hasClearButton
          accessibilityLabel="모델 검색"
          value={keyword}
          onChangeText={setKeyword}
          onClearPress={() => setKeyword('')}
          containerStyle={{ marginHorizontal: 20 }}
        />
        <PagedList
          list={{ ...LOADED_LIST, rows: models }}
          errorSubject="모델을"
          emptyContent={<KVEmptyContents emptyDescription="검색 결과가 없어요." />}
          keyboardShouldPersistTaps="handled"
          keyOf={({ id }) => id}
          renderRow={({ id, text }) => (
            <ListSelectableLabel
              icon="icon-car-24"
              text={text}
              searchKeyword={keyword}
              selected={id === selected}
              onPress={() => setSelected(id)}
            />
          )}
        />
        <KVButton text="닫기" onPress={onClose} />
      </View>
    </OverlayWindow>
  );
}

export default function FiltersPage() {
  const [kind, setKind] = useState(0);
  const [payment, setPayment] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={{ gap: 24 }}>
      <Sample name="ListBaseFilter, FilterRow, FilterItem" isWide>
        <ListBaseFilter items={KINDS} selectedId={kind} onItemPress={({ id }) => setKind(id)} />
        <ListBaseFilter items={KINDS.slice(0, 3)} selectedId={kind} onItemPress={({ id }) => setKind(id)} />
      </Sample>
      <Sample name="ListSortingFilter" isWide>
        <Sorting hasAutoScroll />
        <Sorting selectedItemStyle={{ backgroundColor: '#111111', borderColor: '#111111' }} />
      </Sample>
      <Sample name="ListSelectableLabel" isWide>
        <View>
          <ListSelectableLabel text="휘발유" selected onPress={() => {}} />
          <ListSelectableLabel text="현대자동차" icon="icon-car-24" searchKeyword="현대" onPress={() => {}} />
          <ListSelectableLabel text="그림과 함께" url="/files/brand/hyundai.png" onPress={() => {}} />
        </View>
      </Sample>
      <Sample name="KVRadioButtonBar" isWide>
        <KVRadioButtonBar
          buttonList={PAYMENTS}
          selectedId={payment}
          onSelect={setPayment}
          containerStyle={{ marginHorizontal: 20 }}
          fontStyle={{ b4: true }}
        />
      </Sample>
      <Sample name="KVTextInput isSearch, PagedList, OverlayWindow" isWide>
        <KVButton text="모델 200개" onPress={() => setIsOpen(true)} />
      </Sample>
      {isOpen && <LongList onClose={() => setIsOpen(false)} />}
    </View>
  );
}
