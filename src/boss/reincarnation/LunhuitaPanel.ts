import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { LunhuitaModel } from '#net/messages/groups/LunhuitaModel';
import { UIBase } from '#ui/UIBase';

/** The product that activates sweeping and one more run. */
const ACTIVATION = 150;
const RULES = 2727;
const [WAITING, CLAIMED] = [1, 2];

/** The tower of reincarnation: the floor that comes next, and the way in. */
export class LunhuitaPanel extends skinned(UIBase, 'LunHuiTaPanelSkin') {
    lunhuitaData: In<240002> | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => LunhuitaModel.ins().send5(), this.btn_getReward);
        this.addAutoEventListener(this.go, this.btn_go);
        this.addAutoEventListener(this.sweep, this.btn_sweep);
        this.addAutoEventListener(() => Logic.toPay(ACTIVATION), this.btn_recharge);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge, gd.boss);
        LunhuitaModel.ins().send1();
        this.txt_desc0.runs = Html.toEle(Lang.getId(RULES));
        this.showTower();
    }

    override update(id: number): void {
        if (id === Notif.reincarnationTowerChanged) this.redraw(this.showTower);
    }

    private get product(): string {
        return cm.recharge[ACTIVATION]?.desc ?? '';
    }

    private showTower(): void {
        this.lunhuitaData = gd.boss.lunhuitaData;
        const { lunhuitaData: tower, product } = this;
        const { count = 0, totalCount = 0, recState = 0, landID = 0, layer = 0, reward = '' } = tower ?? {};
        const isActive = Boolean(tower?.actState);
        const isElsewhere = landID !== 0 && landID !== (gd.map.config?.landid ?? 0);
        this.list_reward.items = BoxUtil.getItemOrBox(reward);
        this.txt_layer.text = layer ? Lang.get('第{0}层', layer) : '';
        this.txt_count.text = tower ? Lang.get('剩余次数：{0}/{1}', count, totalCount) : '';
        this.txt_desc4.visible = isElsewhere && count > 0 && recState === 0;
        if (isElsewhere) this.txt_desc4.text = Lang.get('请先完成第{0}大陆的挑战！', Math.floor(landID));
        const canGo = count > 0 && recState !== WAITING && !this.txt_desc4.visible;
        this.btn_go.visible = this.btn_sweep.visible = canGo;
        this.btn_getReward.visible = this.img_red.visible = recState === WAITING;
        this.txt_desc2.visible = canGo && !isActive;
        this.txt_desc2.text = Lang.get('激活{0}', product);
        this.txt_desc3.visible = recState === CLAIMED && count <= 0;
        this.txt_jihuo.visible = isActive;
        this.btn_recharge.visible = !isActive;
        this.btn_recharge.label = Lang.get('{0}元激活', cm.recharge[ACTIVATION]?.rmb ?? '');
        this.updateHint(this.btn_sweep, isActive && canGo);
        this.txt_name.text = product;
        this.txt_desc1.text = Lang.get('激活{0}可以重置一次轮回塔', product);
    }

    private go(): void {
        const { lunhuitaData: tower } = this;
        if (!tower) return;
        if (!Logic.checkCondition(tower.condition)) ncm.err(Logic.getDiscontentCondition(tower.condition));
        else if (tower.count <= 0) ncm.err(Lang.get('挑战次数已用完，无法挑战'));
        else LunhuitaModel.ins().send3();
    }

    private sweep(): void {
        if (!this.lunhuitaData) return;
        if (this.lunhuitaData.actState) LunhuitaModel.ins().send6();
        else ncm.err(Lang.get('激活{0}', this.product));
    }
}
