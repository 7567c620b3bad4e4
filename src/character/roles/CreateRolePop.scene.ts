/*
 * Opens the role window for the gallery with one or two roles in the account.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';

const long = Long.createLongFromNumber;

function open(second: object): void {
    const first = { uid1: long(5), roleName1: '赵子龙', level1: 38, sex1: 1, career1: 1 };
    // Later spreads win: a blank answer supplies every field, the first role fills its own, and
    // `second` adds another or, when empty, nothing.
    js_gameVars.createRoleMsg = { ...blankAnswer(1002), ...first, ...second };
    uim.show(UIType.CreateRolePop);
}

export default windowScene('CreateRolePop', {
    'one role': () => open({}),
    'two roles': () => open({ uid2: long(6), roleName2: '貂蝉', level2: 7, sex2: 2, career2: 2 }),
});
