import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { MapClass } from '#core/registries/MapClass';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { leaveMap, thisRun } from '#ui/leaveMap';
import { PopUpBase } from '#ui/PopUpBase';

const SECONDS = 10;
const [RUNNER_UP, CHAMPION] = [4, 5];
const WON = [TextStyle.good, 'bg_victory_01'] as const;
const LOST = [TextStyle.bad, 'bg_failure_1'] as const;

/** How a bout of the league has ended for the own guild. */
export class LianSaiResultDialog extends skinned(PopUpBase, 'LianSaiResultDialogSkin') {
    /** Seconds until it closes. */
    time = SECONDS;
    private isHere = (): boolean => false;

    override refr(): void {
        super.refr();
        this.isHere = thisRun();
        const [text, [style, picture]] = this.result();
        this.img_bg.source = picture;
        this.txt_desc.runs = [{ text: Lang.get(text), color: getCol(style) }];
        this.time = SECONDS;
        this.showTime();
        this.every(1000, () => {
            this.time--;
            if (this.time < 0) this.closeUI();
            else this.showTime();
        });
    }

    /** As its button says, also when the count has run out. */
    override closeUI(): void {
        super.closeUI();
        if (gd.map.config?.cls === MapClass.league && this.isHere()) leaveMap();
    }

    private result(): [text: string, look: typeof WON | typeof LOST] {
        const { winUnionInfo } = gd.leaguebattleData;
        const { unionid } = gd.player;
        switch (gd.leaguebattleData.getTaoTaiType()) {
            case RUNNER_UP:
                return ['恭喜您所在的行会在决赛中优越的表现获得了亚军！', LOST];
            case CHAMPION:
                return ['恭喜您所在的行会在决赛中优越的表现获得了冠军！', WON];
        }
        return unionid && winUnionInfo?.equals(unionid)
            ? ['恭喜您所在的行会成功的占领皇宫，取得了本场比赛的胜利，已成功晋级！', WON]
            : ['很遗憾，您所在的行会未能成功占领皇宫，请下回继续努力！', LOST];
    }

    private showTime(): void {
        this.btn_close.label = `${Lang.get('退出战场')}(${this.time})`;
    }
}
