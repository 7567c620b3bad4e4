const FAMILY = '赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦许何吕张孔曹严华金魏陶姜谢邹窦章苏潘葛范彭鲁韦马方任袁柳';
const GIVEN = {
    1: ['子龙', '云长', '文远', '伯符', '孟起', '公瑾', '奉孝', '兴霸', '子敬', '元直', '士元', '伯言', '仲康', '文台'],
    2: ['貂蝉', '婉儿', '月英', '昭姬', '小乔', '采薇', '灵珊', '若兰', '尚香', '玉环', '素心', '红袖', '清照', '飞燕'],
} as const;

/** A name that no role has yet. */
export function randomName(sex: number, random: () => number, isTaken: (name: string) => boolean): string {
    const given: readonly string[] = GIVEN[sex === 2 ? 2 : 1];
    const pick = (from: ArrayLike<string>): string => from[Math.floor(random() * from.length)] ?? '';
    for (let attempt = 0; ; attempt++) {
        const name = pick(FAMILY) + pick(given) + (attempt > 20 ? String(Math.floor(random() * 1000)) : '');
        if (!isTaken(name)) return name;
    }
}

const LONGEST = 12;

/** Why a name can't be taken; undefined when it can. */
export function whyNot(name: string, isTaken: (name: string) => boolean): string | undefined {
    const length = [...name].length;
    if (length < 2 || length > LONGEST) return '名字需要2到12个字符';
    if (!/^[\p{L}\p{N}·_]+$/u.test(name)) return '名字只能包含文字和数字';
    return isTaken(name) ? '该名字已被使用' : undefined;
}
