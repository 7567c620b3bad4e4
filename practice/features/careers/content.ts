import { content } from '../../../content/feature';
import { MASTER } from '../../../content/tables/masters';

/** Lets players begin anew with another career. */
export default content(() => ({
    tables: {
        lang: {
            2577: '转职后等级不变，习得新职业的技能；原职业的专属装备将放回背包。',
            2578: '每次转职后需休息一日，次数有限，请谨慎选择。',
        },
    },
    opens: { 1454: { 0: 5 } },
    services: { [MASTER.diviner]: { 转换职业: '1#1454' } },
}));
