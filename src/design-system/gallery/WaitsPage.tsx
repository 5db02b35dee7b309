import { useState } from 'react';
import { View } from 'react-native';
import { ChoiceRow } from '../ChoiceRow';
import { KVButton } from '../KVButton';
import { KVText } from '../KVText';
import { LoadError, LoadErrorLine } from '../LoadError';
import { QueryView } from '../QueryView';
import { Sections } from '../Sections';
import { WaitingRows } from '../WaitingRows';
import { Sample } from './Sample';

const wait = () => new Promise((resolve) => setTimeout(resolve, 2000));
const ORDERS = ['최신순', '인기순'];

function Orders() {
  const [order, setOrder] = useState(ORDERS[0]);
  const [isWaiting, setWaiting] = useState(false);
  const choose = async (newOrder: string) => {
    setOrder(newOrder);
    setWaiting(true);
    await wait();
    setWaiting(false);
  };
  return (
    <View>
      {ORDERS.map((name) => (
        <ChoiceRow
          key={name}
          isSelected={name === order}
          onPress={() => void choose(name)}
          style={{ paddingVertical: 16 }}
        >
          <KVText containerStyle={{ flex: 1 }}>{name}</KVText>
        </ChoiceRow>
      ))}
      <WaitingRows isWaiting={isWaiting} style={{ gap: 12, padding: 20 }}>
        {['그랜저', '쏘렌토', '아이오닉 5'].map((name) => (
          <KVText key={name}>{name}</KVText>
        ))}
      </WaitingRows>
    </View>
  );
}

function Broken(): never {
  throw new Error('This section of the gallery fails on purpose.');
}

/** What stands in place of values that are still loading or have failed. */
export default function WaitsPage() {
  const [hasFailed, setFailed] = useState(true);
  const [isBroken, setBroken] = useState(false);
  const failedQuery = { data: undefined, isLoadingError: hasFailed, refetch: () => setFailed(false) };
  return (
    <View style={{ gap: 24 }}>
      <Sample name="QueryView">
        <View style={{ height: 240 }}>
          <QueryView query={failedQuery} errorSubject="정비 항목을">
            {() => null}
          </QueryView>
        </View>
      </Sample>
      <Sample name="LoadError">
        <LoadError errorSubject="주행 기록을" onRetry={wait} />
      </Sample>
      <Sample name="LoadErrorLine">
        <LoadErrorLine errorSubject="쿠폰을" onRetry={wait} />
      </Sample>
      <Sample name="Sections">
        <KVButton size="padding-width" text="한 구역 망가뜨리기" onPress={() => setBroken(true)} />
        <Sections>
          <KVText>첫째 구역</KVText>
          {isBroken ? <Broken /> : <KVText>둘째 구역</KVText>}
          <KVText>셋째 구역</KVText>
        </Sections>
      </Sample>
      <Sample name="ChoiceRow, WaitingRows" isWide>
        <Orders />
      </Sample>
    </View>
  );
}
