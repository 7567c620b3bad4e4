interface Achievement {
    level: number;
    count: number;
}

/** Adds points to an achievement, which rises as long as they lead to a next level. */
export function climb(
    achievement: Achievement,
    points: number,
    levels: Readonly<Record<number, { point?: number }>>,
): void {
    achievement.count += points;
    for (;;) {
        const { point = 0 } = levels[achievement.level] ?? {};
        if (!levels[achievement.level + 1] || achievement.count < point) break;
        achievement.count -= point;
        achievement.level++;
    }
}
