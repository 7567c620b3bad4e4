/** What the operator keeps of a player, why, and how its use is counted. */
interface InfoKind {
    collected: string;
    purpose: string;
    /** Begins the line with the count. */
    name: string;
    /** What the web service is asked for. */
    type: number;
}

export const INFO_KINDS: readonly InfoKind[] = [
    { collected: '渠道账号的用户账号uid、token', purpose: '用户账号登录', name: '第三方账号', type: 1 },
    { collected: '设备名称、IP地址', purpose: '保障网络安全，账号安全', name: '设备名称、IP地址', type: 1 },
    {
        collected: '登录日志、物品日志、游戏信息、聊天记录',
        purpose: '游戏运营统计分析、客服投诉处理及其他游戏安全分析',
        name: '游戏日志',
        type: 1,
    },
    {
        collected: '角色名、角色id、区服名、区服id',
        purpose: '完成用户充值，维护玩家的权益，用户退款',
        name: '充值信息',
        type: 3,
    },
    {
        collected: '文字、表情、坐标',
        purpose: '过滤色情、暴力、政治敏感、辱骂、恶意广告等不当内容',
        name: '角色聊天信息',
        type: 2,
    },
];

const DAY = 86_400_000;
/** Times for which the use is counted. */
export const PERIODS: readonly { name: string; ms: number }[] = [
    { name: '最近1天', ms: DAY },
    { name: '最近7天', ms: 7 * DAY },
    { name: '最近1个月', ms: 30 * DAY },
    { name: '最近3个月', ms: 90 * DAY },
    { name: '最近1年', ms: 365 * DAY },
];
