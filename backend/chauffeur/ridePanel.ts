import { escapeHtml } from '../page';
import type { World } from '../world';
import { possibleSteps } from './moveRide';
import { steps } from './ride';

/** A part of `/__world/people`, with buttons that move the rides under way. */
export function ridePanel(world: World) {
  const rides = world.account.people.flatMap(({ id, profile: { accountNm, mail } }) => {
    const possible = possibleSteps(world, id);
    if (possible.length === 0) return [];
    const button = (step: string, name: string) =>
      `<button data-as="${escapeHtml(mail)}" data-step="${step}">${escapeHtml(name)}</button>`;
    return `<li><p><b>${escapeHtml(accountNm)}</b>${possible.map((step) => button(step, steps[step].name)).join(' ')}
      ${button('cut', '연결 끊기')}</p></li>`;
  });
  if (rides.length === 0) return '';
  return `<h2>진행 중인 대리호출</h2>
<ul class="rows" id="rides">${rides.join('\n')}</ul>
<script>
document.getElementById('rides').onclick = async ({ target: { dataset } }) => {
  if (!dataset.step) return;
  const headers = { 'content-type': 'application/json' };
  await fetch('/__world/ride', { method: 'POST', headers, body: JSON.stringify({ ...dataset }) });
  location.reload();
};
</script>`;
}
