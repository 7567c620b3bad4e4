import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { tellGoals } from '../../testGoals';

const BOUGHT = 580_011;

const open = (count: number) => () => {
    tellGoals({});
    gd.player.sex = 1;
    if (count) receive(39011, [{ cfgId: BOUGHT, state: 0, count }]);
    uim.show(UIType.ActivityQiYunGift);
};

export default windowScene('ActivityQiYunGift', { offered: open(0), bought: open(1) });
