import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { emIns, late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { AutopatrolModel } from '#net/messages/groups/AutopatrolModel';
import { UIBase } from '#ui/UIBase';
import { AutoPatrolRender } from './AutoPatrolRender';
import { Patrol, PatrolList } from './patrolIds';

const OFFER = 2872;
const RULES = 2873;
/** With less of its life nobody starts. */
const HEALTHY = 0.95;

/** The route of the patrol, its switches, and the button that starts it. */
export class AutoPatrolPanel extends skinned(UIBase, 'AutoPatrolPanelSkin') {
    private stopCount: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = AutoPatrolRender;
        this.addHelp(this.btn_help, RULES);
        const flip = (id: number, isOn: () => boolean) => (): void =>
            isOn() ? AutopatrolModel.ins().send3(id) : AutopatrolModel.ins().send2(id, 0);
        this.addAutoEventListener(
            flip(Patrol.revives, () => gd.autopatrol.isAutoFuhuo),
            this.btn_autoxunhang,
        );
        this.addAutoEventListener(
            flip(Patrol.strikesBack, () => gd.autopatrol.isAutoFanji),
            this.btn_autofanji,
        );
        this.addAutoEventListener(this.press, this.btn_xunhang);
        this.addAutoEventListener(this.buy, this.rect_bg);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.autopatrol, gd.player);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.patrolInfoArrived) this.redraw(this.updateInfo);
        else if (id === Notif.productCountsChanged || id === Notif.patrolStateChanged)
            this.redraw(this.updateXunhangInfo);
    }

    override closed(): void {
        super.closed();
        this.clearTime();
        uim.hide(UIType.AutoPatrolDialog);
    }

    private updateInfo(): void {
        this.clearTime();
        const slots = cm.patrolMaps[PatrolList.slots]?.[0] ?? [];
        this.list_render.items = slots.map(({ id }) => ({ cfgId: id, xunhangId: gd.autopatrol.selcetMap(id) }));
        this.btn_autoxunhang.selected = gd.autopatrol.isAutoFuhuo;
        this.btn_autofanji.selected = gd.autopatrol.isAutoFanji;
        this.updateXunhangInfo();
    }

    private updateXunhangInfo(): void {
        const { isRechargeXunhang: isBought, guajiState } = gd.autopatrol;
        this.rect_bg.visible = this.txt_desc.visible = !isBought;
        this.grp_switches.visible = isBought;
        this.txt_desc.runs = Html.toEle(Lang.getId(OFFER));
        if (this.stopCount) return;
        this.txt_time.text = '';
        this.btn_xunhang.label = Lang.get(!isBought ? '立即解锁' : guajiState ? '停止巡航' : '开始巡航');
    }

    private buy(): void {
        Logic.toPay(Number(cm.patrolMap[Patrol.product]?.param));
    }

    private press(): void {
        const { autopatrol } = gd;
        if (!autopatrol.isRechargeXunhang) return this.buy();
        if (autopatrol.guajiState) {
            autopatrol.guajiState = false;
            return;
        }
        if (!autopatrol.patrolMap.length) return ncm.err(Lang.get('请先设置巡航地图'));
        const own = emIns.firstPlayer?.fighterObject;
        if (own && own.truehp <= HEALTHY * own.maxHp) return ncm.err(Lang.get('状态不佳，请先使用神树治疗'));
        this.checkTime();
    }

    private checkTime(): void {
        let left = readNumbers(String(cm.patrolMap[Patrol.timing]?.param ?? ''))[2] ?? 0;
        if (left <= 0) return;
        this.btn_xunhang.enabled = false;
        const show = (): void => {
            this.txt_time.text = Lang.get('巡航倒计时({0})', left);
        };
        show();
        this.stopCount = this.every(1000, () => {
            left--;
            if (left > 0) return show();
            this.clearTime();
            this.start();
        });
    }

    private clearTime(): void {
        this.stopCount?.();
        this.stopCount = null;
        this.btn_xunhang.enabled = true;
    }

    private start(): void {
        gd.autopatrol.isShoudong = true;
        gd.autopatrol.guajiState = true;
        if (gd.arpgInst.autoFightType !== PlayMode.byHand) gd.arpgInst.setAutoFight(PlayMode.byHand);
        else late.GameSceneManager.Instance.curInstance?.setsetAutoFight(PlayMode.byHand); // takes up the patrol
        this.updateXunhangInfo();
    }
}
