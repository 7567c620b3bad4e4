import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';
import { fill, showAllButtons } from '../main/Hud.scene';

const open =
    (player = {}, bag = {}) =>
    (place: Parameters<typeof fill>[0]): void => {
        fill(place);
        showAllButtons(place);
        Object.assign(gd.player, player);
        Object.assign(gd.bag, bag);
        uim.show(UIType.H5HomeUIUpCtrl);
    };

export default windowScene('H5HomeUIUpCtrl', {
    usual: open(),
    'new player': open({ level: 1, career: 1, sex: 1 }, { cqb: 0, allmoney: 0 }),
    'long name, very rich': open(
        { roleName: '燕人张翼德在此谁敢一战', career: 3 },
        { cqb: 98_765_432, allmoney: 1_234_567_890 },
    ),
});
