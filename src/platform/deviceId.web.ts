const KEY = 'deviceId';

export async function getDeviceId(): Promise<string> {
  const id = localStorage.getItem(KEY) ?? crypto.randomUUID();
  localStorage.setItem(KEY, id);
  return id;
}
