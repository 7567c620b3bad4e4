import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';

const url = `https://pay.example/order?${'sign=0123456789abcdef&'.repeat(12)}`;
const terminal =
    (condition: string, hasCodes = true): SceneState =>
    () => {
        js_gameVars.apperwei = 'https://app.example/android';
        Vars.$channel = 0;
        cm.supervip = hasCodes ? { 1: row('supervip', { channel: 0 }) } : {};
        cm.global[13901] = row('global', { value: `${condition}|1#10000&2#100&2003#20` });
        Object.assign(gd.player, { level: 5, sdState: 1 });
        uim.show(UIType.TerminalPop);
    };

export default windowScene('Payment', {
    code: () => void uim.show(UIType.QrCodePop, new UIData({ url, cfg: cm.recharge[3] })),
    page: () => void uim.show(UIType.QrWebPop, new UIData({ url: 'about:blank' })),
    phones: terminal('1'),
    'phones later': terminal('10|9'),
    'phones without codes': terminal('1', false),
});
