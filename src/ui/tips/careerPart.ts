/** What a text says to a career: one of exactly three parts joined by "|", else the first part. */
export function careerPart(text: string, career: number): string {
    const parts = text.split('|');
    return (parts.length === 3 && parts[career - 1]) || (parts[0] ?? '');
}

/** The same where any number of parts may be there: the career's own, or the first. */
export function careerOrFirst(text: string, separator: '&' | '|', career: number): string {
    const parts = text.split(separator);
    return parts[career - 1] || (parts[0] ?? '');
}
