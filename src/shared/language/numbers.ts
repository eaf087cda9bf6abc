/** Creates the format on first use, because that is slow on phones. */
function formatted(options?: Intl.NumberFormatOptions) {
  let format: Intl.NumberFormat | undefined;
  return (value: number): string => {
    format ??= new Intl.NumberFormat('en', options);
    return format.format(value);
  };
}

/** "1,000" */
export const formatNumber = formatted();

/** "1,000.00" */
export const formatMoney = formatted({ minimumFractionDigits: 2, maximumFractionDigits: 2 });
