/*
 * Writes the player's place, score and reward into the siege panel, working from the latest
 * gd.kuafusbk.kfSbkMapInfo and the personal part of the cm.sbkkfRewardPoint table. The refresh
 * binds to gd.kuafusbk first and then draws the score and the holder tip; later notices redraw one
 * of the two. Nothing is kept between draws, so a redraw may come at any time, even before the map
 * info has arrived.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { YulanType } from '../rankings/previews';
import { KillType } from '../rankings/rankings';
import { showHolderTip } from './cityHolder';

const PERSONAL = 1;

/** The player's own part in the siege of the divine city: place, score, and what the score brings. */
export class H5HomeSBCCtrl2 extends skinned(UIBase, 'H5HomeSBCSKin2') {
    override myCreated(): void {
        super.myCreated();
        this.txt_rank.runs = [{ text: Lang.get('查看积分排行'), underline: true, color: getCol(TextStyle.good) }];
        this.addAutoEventListener(
            () => uim.showOrHide(UIType.RankCommonDialog, new UIData(KillType.kuafusbk)),
            this.txt_rank,
        );
        this.addAutoEventListener(
            () => uim.showOrHide(UIType.YulanCommonDialog, new UIData(YulanType.shenbingcheng)),
            this.img_yulan,
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.kuafusbk);
        this.showScore();
        showHolderTip(this.txt_tip);
    }

    override update(id: number): void {
        if (id === Notif.crossSiegeMapPanel) this.redraw(this.showScore);
        else if (id === Notif.crossSiegeDefence) showHolderTip(this.txt_tip);
    }

    private showScore(): void {
        const { selfScore: score = 0, personScoreRank = [] } = gd.kuafusbk.kfSbkMapInfo ?? {};
        // Ids are objects, so they are compared with equals. A player who is not in the list gives
        // undefined and a place of 0 is falsy too; both end up as the word for unlisted.
        const rank = personScoreRank.find(place => place?.rid.equals(gd.player.uid))?.rank;
        const rows = Object.values(cm.sbkkfRewardPoint[PERSONAL] ?? {}).flatMap(row => row ?? []);
        // Takes the last row, in table order, whose point is strictly below the score. With points
        // 100, 200 and 300, a score of 250 picks 200 and reads 250/200, while a score of 50 falls
        // back to the first row and reads 50/100. An empty table leaves the text and the reward
        // list empty.
        const reached = rows.filter(({ point }) => point < score).at(-1) ?? rows[0];
        this.txt_kill.text = `${Lang.get('我的排行：')}${rank || Lang.get('未上榜')}`;
        this.txt_score.text = `${Lang.get('我的积分：')}${score}`;
        this.txt_score2.text = reached ? `${score}/${reached.point}` : '';
        this.list_reward.items = BoxUtil.getItemOrBox(reached?.reward ?? '');
    }
}
