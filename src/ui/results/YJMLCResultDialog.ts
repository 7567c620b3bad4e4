import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { wayOut } from '../leaveMap';
import { UIBase } from '../UIBase';
import { YJMLCResultRender } from './YJMLCResultRender';

const SECONDS = 29;
/** The row of rewards for everybody without a place. */
const OTHERS = 11;

/** How the fight against the world boss has ended. It leaves the battlefield by itself. */
export class YJMLCResultDialog extends skinned(UIBase, 'YJMLCResultDialogSkin') {
    private leave = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list_rank.itemRenderer = YJMLCResultRender;
        this.addAutoEventListener(this.quitOut, this.btn_leave, this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.leave = wayOut();
        this.showRank();
        let left = SECONDS;
        const tell = (): void => {
            this.txt_time.text = `(${left}${Lang.get(')秒')}`;
        };
        tell();
        this.every(1000, () => {
            left--;
            tell();
            if (left <= 0) this.quitOut();
        });
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: Math.round((width - this.width) / 2), y: Math.round((height - this.height) / 2) });
    }

    showRank(): void {
        const ranking = gd.boss.worldBossResultHurtRank?.playerRankList.flatMap(entry => entry ?? []);
        if (!ranking) return;
        this.list_rank.items = ranking;
        const own = ranking.find(({ rId }) => rId.equals(gd.player.uid));
        this.txt_rank.text = `${Lang.get('我的排行：')}${own?.rank ?? Lang.get('未上榜')}`;
        this.list_reward.items = BoxUtil.getItemOrBox(cm.sjboss[own?.rank ?? OTHERS]?.reward ?? '');
    }

    private quitOut(): void {
        this.closeUI();
        this.leave();
    }
}
