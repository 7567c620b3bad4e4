/*
 * Registers two gallery states of the boss notice; the second text contains 人皇BOSS, which makes
 * the dialog show its teleport button.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

export default windowScene('KuaFuBossTipsDialog', {
    boss: () => void uim.show(UIType.KuaFuBossTipsDialog, new UIData('洛阳城外妖气冲天，黄巾残部再起，诸位小心！')),
    'boss with a teleport': () => {
        uim.show(UIType.KuaFuBossTipsDialog, new UIData('人皇BOSS已经出现 请少侠们做好准备'));
    },
});
