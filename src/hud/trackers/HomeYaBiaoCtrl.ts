import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { registry } from '#world/ai/registry';

const ROBBERIES = 9604;
const LOCAL = 1;
const MOVES = 1;
const HEALTH = 175;
const NEWS: readonly number[] = [Notif.escortStarted, Notif.escortInfoArrived, Notif.escortPauseChanged];

/** Follows the player's cart. */
export class HomeYaBiaoCtrl extends skinned(UIBase, 'HomeYaBiaoCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.yabiao);
        this.every(1000, () => this.showHealth());
        this.showCart();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showCart);
    }

    private showCart(): void {
        const { yabiao } = gd;
        if (!yabiao.getBiaoCheConCfg()) return;
        const [done, most] =
            yabiao.emsType === LOCAL ? [yabiao.emsNum, yabiao.emsMaxNum] : [yabiao.emsNumKf, yabiao.emsMaxNumKf];
        const robberies = readNumbers(globalText(ROBBERIES))[0] ?? 0;
        this.numLabel.text = Lang.get('今日护送次数     {0}/{1}', done, most);
        this.numRob.text = Lang.get('今日掠夺次数     {0}/{1}', yabiao.localRobCount, robberies);
        const moves = yabiao.emsMove === MOVES;
        this.stateLabel.text = Lang.get(moves ? '军需状态：移动中...' : '军需状态：停止');
        this.stateLabel.style = moves ? '50' : '49';
        this.showHealth();
    }

    private showHealth(): void {
        const cart = registry.find(gd.yabiao.lid.toString())?.fighterObject;
        this.img_hp.width = cart ? (HEALTH * cart.truehp) / cart.maxHp : 0;
    }
}
