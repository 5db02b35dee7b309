import { View } from 'react-native';
import { HtmlText } from '../html/HtmlText';
import { NoticeAccordionList } from '../NoticeAccordion';
import { Sample } from './Sample';

const TERMS = `<html>
  <p><strong>제3자 제공 및 위탁</strong></p>
  <p>회사는 이용자의 동의를 받아 아래와 같이 개인정보를 제공합니다. <u>동의하지 않아도</u> 신차 정보는 볼 수 있습니다.</p>
  <ol>
    <li>수집하는 항목<ul><li>이름, 생년월일, 성별</li><li>휴대폰 번호 &amp; 본인 확인 연계 정보</li></ul></li>
    <li>보관 기간은 목적을 이룰 때까지이며, 법이 따로 정한 때에는 그 기간 동안 보관합니다.</li>
  </ol>
  <table>
    <thead><tr><th>목적</th><th>제공받는 자</th><th>항목</th><th>보유 기간</th></tr></thead>
    <tbody>
      <tr><td>알림 메시지 발송</td><td>알림톡 대행사</td><td>이름, 휴대폰 번호</td><td>목적 달성 시까지</td></tr>
      <tr><td>본인 확인</td><td>NICE평가정보</td><td>이름, 휴대폰 번호, 생년월일, 성별, 연계 정보</td><td>목적 달성 시까지</td></tr>
      <tr><td>견적과 전시장 안내</td><td>영업 담당자</td><td>이름, 휴대폰 번호, 견적 차량, 인수 희망 지역</td><td>목적 달성 시까지</td></tr>
    </tbody>
  </table>
</html>`;

const NOTICE = `<h3>서비스 점검 안내</h3><p>안녕하세요, 카브린입니다.<br>더 나은 서비스를 위해 점검합니다.</p><p><br></p>
<p>일시: <b>1월 12일(화) 02:00 ~ 04:00</b></p><p>궁금한 점은 <a href="tel:1588-0002">고객센터</a>나
<a href="https://example.com/notice">안내 페이지</a>에서 확인해 주세요.</p>`;

const RULES = [
  {
    title: '타이어 펑크 수리',
    description: '지렁이로 때울 수 있는 한 곳의 펑크를 현장에서 수리합니다.',
    limitDescription: '옆면이 찢어진 타이어는 수리할 수 없습니다.',
    additionalFee: '두 곳부터는 한 곳마다 추가 비용이 있습니다.',
  },
  {
    title: '장기렌트와 리스는 무엇이 다른가요?',
    description: '차량의 소유자와 신용 기록이 다릅니다.\n렌트는 신용 기록이 바뀌지 않습니다.',
  },
];

export default function LongTextsPage() {
  return (
    <View style={{ gap: 24 }}>
      <Sample name="HtmlText">
        <HtmlText source={NOTICE} />
      </Sample>
      <Sample name="NoticeAccordionList, AccordionRow">
        <View style={{ marginHorizontal: -20 }}>
          <NoticeAccordionList itemList={RULES} />
        </View>
      </Sample>
      <Sample name="HtmlText">
        <HtmlText source={TERMS} />
      </Sample>
    </View>
  );
}
