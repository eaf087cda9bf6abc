/** The question that every day begins with. */
export const checkInId = '-Kgs61AHOnpJ3rfyQr6t';
