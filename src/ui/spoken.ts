import { UserManager } from '../app/UserManager';

const names = {
  back: ['Back', 'رجوع'],
  clear: ['Clear', 'مسح'],
  close: ['Close', 'إغلاق'],
  menu: ['Menu', 'القائمة'],
  myLocation: ['My location', 'موقعي'],
  picture: ['Picture', 'صورة'],
  satelliteMap: ['Satellite map', 'خريطة القمر الصناعي'],
  search: ['Search', 'بحث'],
  showPassword: ['Show password', 'إظهار كلمة المرور'],
};

/** What a screen reader says for a control that shows only a picture. */
export const spoken = (name: keyof typeof names) => names[name][UserManager.isLangRTL() ? 1 : 0];
