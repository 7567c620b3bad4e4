import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** The setting with the monsters that count as generals, flags and strongholds. */
const GROUPS = 42995;
const NAMES = ['良将剩余数量：', '军旗剩余数量：', '据点剩余数量：'];
const NEWS: readonly number[] = [Notif.currenciesChanged, Notif.crossStaminaChanged, Notif.mapBossesArrived];

/** Follows the battlefield of several servers: what is left of its armies, and the player's provisions. */
export class H5HomeHuashanlunjian extends skinned(UIBase, 'H5HomeHuashanlunjianSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst, gd.kuafu, gd.bag);
        this.showLeft();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showLeft);
    }

    private showLeft(): void {
        const panel = gd.arpgInst.monsterPanelInfo;
        if (!panel) return;
        const counts = panel.monsterList.map(readNumbers);
        const totals = globalText(GROUPS)
            .split('&')
            .map(group => {
                const members = readNumbers(group);
                return counts.reduce((sum, [id = 0, count = 0]) => sum + (members.includes(id) ? count : 0), 0);
            });
        const [provisions = 0] = readNumbers(String(cm.kuafuzhanchang[0]?.itemid ?? ''));
        this.txt_tili.text = `${Lang.get('当前剩余粮草：')}${gd.bag.getCount(provisions, true)}`;
        this.txt_desc.text = NAMES.map((name, at) => `${Lang.get(name)}${totals[at] ?? 0}`).join('\n');
    }
}
