const names: Record<string, [en: string, ar: string]> = {
  KUNEWCON: ['New Connection (Single)', 'توصيلة جديدة (فردية)'],
  KUMULTNC: ['New Connection (Multiple)', 'توصيلة جديدة (متعددة)'],
  KUNCADD: ['New Additional Water Connection', 'توصيلة مياه إضافية جديدة'],
  CMPERDIS: ['Permanent Water Disconnection', 'القطع الدائم للمياه'],
  CMMTRREP: ['Meter Replacement', 'استبدال العداد'],
  CMBILLDC: ['High Bill Complaint', 'شكوى ارتفاع الفاتورة'],
  KUTRFCHG: ['Change of Tariff', 'تغيير التعرفة'],
  CMCOMRC: ['Reconnection', 'إعادة التوصيل'],
  CMILLCON: ['Illegal Connection', 'توصيلة غير قانونية'],
  IBillRequest: ['Instant Bill', 'فاتورة فورية'],
};

/** A service as the customer reads it. */
export function serviceNames(serviceCode: string) {
  const [en, ar] = names[serviceCode] ?? [serviceCode, serviceCode];
  return { en, ar };
}

export const serviceCodes = Object.keys(names);
