/*
 * Prompts the player to answer a call for help, and closes by itself when the countdown ends. The
 * entry in `opd.data` picks a row of `CALLS` by its `dataType`, which gives both the words to show
 * and the action behind the confirm button. `refr` fills in the text before it starts the
 * countdown, an order that subclasses rely on. `AssistTip2` and `AssistTip3` replace the text and
 * the clicks, and the latter the countdown as well.
 */
import { cm } from '#core/cm';
import type { AssistCall, In } from '#core/contracts/messages';
import type { AssistEntry } from '#core/contracts/types';
import { deliverToFindNpc, flyToMap } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { PopUpBase } from '#ui/PopUpBase';

const [RIGHT, TOP] = [50, 170];
const SECONDS = 5;

/**
 * The words are made at once, while `answer` waits until the player confirms; it keeps the entry's
 * data in its closure.
 */
interface Call {
    from: string;
    text: string;
    answer: () => unknown;
}

const placeOf = (mapId: number): string => cm.map[mapId]?.name ?? '';

/** What a call says, and what its answer does. */
const CALLS: Readonly<Record<number, (data: AssistEntry['data']) => Call>> = {
    0: data => {
        const { seekerName, mapId, x, y } = data as AssistCall;
        return {
            from: Lang.get('行会成员：{0}', seekerName),
            text: Lang.get('在{0}遭遇强敌，请求支援，是否前往？', placeOf(mapId)),
            // On the same map the player heads for the point directly; from elsewhere he is first
            // taken to the other map.
            answer: () => (mapId === gd.map.curMapId ? gd.map.gotoStagePoint(x, y, mapId) : flyToMap(x, y, mapId)),
        };
    },
    1: data => ({
        from: Lang.get('跨服攻城'),
        text: Lang.get('本服将士正在{0}攻城，是否前往支援？', cm.deliver[Number(data)]?.showName ?? ''),
        answer: () => deliverToFindNpc(Number(data), true),
    }),
    2: data => {
        const { rid, roleName, x, y, mapId, zhenYing } = data as In<262014>;
        return {
            from: Lang.get('请求协助者：{0}', roleName),
            text: Lang.get('在{0}遭受敌对阵营堵截，是否前往协助？', placeOf(mapId)),
            answer: () => ZhenyingModel.ins().send13(rid, x, y, mapId, zhenYing),
        };
    },
    3: () => ({
        from: Lang.get('巅峰联赛'),
        text: Lang.get('行会的比赛已经开始，会长召唤您前往皇宫参战！'),
        answer: () => LeaguebattleModel.ins().send9(),
    }),
};

/** Somebody calls for help; the prompt goes by itself after five seconds. */
export class AssistTip extends skinned(PopUpBase, 'AssistTipSkin') {
    /** Seconds until it closes. */
    countDownNum = SECONDS;

    override myCreated(): void {
        super.myCreated();
        // One handler serves all six controls and tells them apart by identity.
        this.addAutoEventListener(
            ({ control }: ControlEvent) => this.onClickHandler(control),
            ...[this.btn_sure, this.btn_closed, this.btn_hide, this.bg_sure, this.img_tick, this.img_untick],
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.assist);
        this.updateinfo();
        this.startClosing();
        this.showNotice();
    }

    /**
     * Leaves the text and the countdown alone, so that changing the notice setting does not give
     * the prompt more time.
     */
    override update(): void {
        this.redraw(this.showNotice);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        // Keeps 50 free on the right: at a screen width of 1000 and an own width of 300, x is 650.
        this.x = width - this.width - RIGHT;
        this.y = TOP;
    }

    protected updateinfo(): void {
        const { from = '', text = '' } = this.call ?? {};
        this.txt_name.text = from;
        this.txt_tip.text = text;
    }

    protected onClickHandler(control: Control): void {
        // The two images switch the setting and leave the prompt open.
        if (control === this.img_tick || control === this.img_untick)
            return gd.assist.setNotice(control === this.img_tick);
        const entry = this.opd.data as AssistEntry | null | undefined;
        if (control === this.btn_sure) this.call?.answer();
        // Hidden before the entry is removed, so that a prompt opened in answer to the removal is
        // not hidden along with this one. Confirming and closing remove the entry; `btn_hide` and
        // `bg_sure` hide the prompt but keep the call for later, as does the end of the countdown.
        uim.hide(UIType.AssistTip);
        if (entry && (control === this.btn_sure || control === this.btn_closed)) gd.assist.removeAssist(entry);
    }

    protected startClosing(): void {
        // Starts from 5 again at each `refr`, since a new call may come while the prompt is open.
        // The fifth tick brings it to 0 and hides it.
        this.countDownNum = SECONDS;
        this.txt_close.text = `(${SECONDS})`;
        this.every(1000, () => {
            this.countDownNum--;
            this.txt_close.text = `(${this.countDownNum})`;
            if (this.countDownNum <= 0) uim.hide(this.uiType);
        });
    }

    private get call(): Call | undefined {
        const entry = this.opd.data as AssistEntry | null | undefined;
        // An unknown `dataType` gives undefined: the texts stay empty and confirming runs no
        // action.
        return entry ? CALLS[entry.dataType]?.(entry.data) : undefined;
    }

    private showNotice(): void {
        // The image on show is the one whose tap reverses the setting: `img_untick` while notices
        // are on, `img_tick` while they are off.
        this.img_untick.visible = gd.assist.notice;
        this.img_tick.visible = !gd.assist.notice;
    }
}
