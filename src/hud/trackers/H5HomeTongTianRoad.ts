/*
 * Previews the rewards of the floor after the one reached and shows the state of the daily chest.
 * Opening it asks the server for the current state and draws at once from what gd.tongtianroad
 * already holds; the answer arrives as a notice that draws again. The glow on the chest is the one
 * thing the class owns across draws, and it is released when the chest is not waiting or the panel
 * closes.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { TongtianroadModel } from '#net/messages/groups/TongtianroadModel';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

const FIRST_FLOOR = 100001;
const TIME = TextStyle.bad;
const DAILY = { openType: 1 };
const GLOW = 'resource/assets/eff/gameui/qiandaoSelEff';

/** Shows what the next floor of the road to heaven brings, and the chest that yesterday's floor fills each day. */
export class H5HomeTongTianRoad extends skinned(UIBase, 'H5HomeTongTianRoadSkin') {
    private glow: MovieClip | null = null;

    override myCreated(): void {
        super.myCreated();
        const open = (): void => uim.showOrHide(UIType.TongTianLuDialog, new UIData(DAILY));
        this.addAutoEventListener(open, this.group_day);
        this.label_meiri.runs = [{ text: Lang.get('查看奖励'), underline: true }];
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.tongtianroad);
        TongtianroadModel.ins().send1(); // who comes back into the game knows nothing yet
        this.showFloor();
        clockLine(this, this.txt_time, closing(), {
            before: '挑战剩余时间：',
            style: TIME,
            whole: true,
            after: '副本已结束',
        });
    }

    override update(id: number): void {
        if (id === Notif.heavenRoadChanged) this.redraw(this.showFloor);
    }

    override closed(): void {
        super.closed();
        // The reward window can be opened from this panel, so it is closed along with it if it is
        // still there.
        if (uim.getUI(UIType.TongTianLuDialog)) uim.hide(UIType.TongTianLuDialog);
        this.endGlow();
    }

    private showFloor(): void {
        const { cfgId } = gd.tongtianroad;
        // Floor ids run on by one: 100005 leads to 100006, and an id of 0 leads to the first
        // floor. Past the last row of the table there is no next floor, and the title and rewards
        // stay as they were.
        const next = cm.tongtian[cfgId > 0 ? cfgId + 1 : FIRST_FLOOR];
        if (next) {
            this.txt_title.text = Lang.get('第{0}层奖励预览', next.num);
            this.list_reward.items = BoxUtil.getItemOrBox(next.rewards);
        }
        this.showDayRewards();
    }

    private showDayRewards(): void {
        const { yestConfigId, receive } = gd.tongtianroad;
        // The chest is filled if yesterday's floor is known, and waits while receive is 0. A
        // filled chest that no longer waits shows the extra word picture instead of the glow.
        const [isFilled, isWaiting] = [yestConfigId > 0, yestConfigId > 0 && receive === 0];
        this.image_bx_1.visible = !isFilled;
        this.image_bx_2.visible = isFilled;
        this.image_word_09.visible = isFilled && !isWaiting;
        if (!isWaiting) return this.endGlow();
        // Reuses the running clip, so repeated notices do not stack a second one on the chest.
        this.glow ??= this.effGroup.addChild(new MovieClip(GLOW));
        this.glow.play();
    }

    private endGlow(): void {
        this.glow?.dispose();
        // Clearing the field after disposal lets the next waiting chest build a new clip instead
        // of playing a disposed one.
        this.glow = null;
    }
}
