import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { NpcFunction } from '#ui/npc/NpcFunction';

const open =
    (id: number, more: Partial<Row<'npc'>> = {}) =>
    (): void =>
        void uim.show(UIType.NpcNewFunction, new UIData({ ...(cm.npc[id] ?? row('npc')), ...more }));

const carts = { id: NpcFunction.yabiao, title: '镖头·周仓', depiction: '&军需粮草，关乎胜败。', button: '护送军需' };

export default windowScene('NpcNewFunction', {
    healer: open(NpcFunction.yishi),
    'healer who rests': () => {
        open(NpcFunction.yishi)();
        receive(110003, 42);
    },
    'one button': open(0, carts),
    'long words': open(0, { ...carts, depiction: `&${'军需粮草，关乎胜败，万万不可有失。'.repeat(8)}` }),
});
