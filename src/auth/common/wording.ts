import { UserManager } from '../../app/UserManager';

const texts = {
  gsmNotVerified: [
    'Your GSM number is not verified. Please login with email',
    'لم يتم التحقق من رقم هات النقال ، يرجى تسجيل الدخول بالبريد الإلكتروني',
  ],
  emailNotVerified: [
    'Your email is not verified, a link has been sent to your email',
    'لمن يتم التحقق من بريدك الإلكتروني ، تم إرسال الرابط إلى بريديك الإلكتروني',
  ],
  contactHint: ['Enter your e-mail ID or GSM Number', 'أدخل بريدك الإلكتروني أو رقم هاتفك النقال'],
  unknownEmail: [
    "Email ID {input} doesn't exist. Please enter your registered email ID to continue.",
    'البريد الإلكتروني غير موجود. يرجى إدخال البريد الإلكتروني المسجل للاستمرار',
  ],
  unknownGsm: [
    "GSM Number {input} doesn't exist. Please enter your registered GSM Number to continue.",
    'رقم هاتف النقال غير موجود. يرجى إدخال رقم هاتف النقال المسجل للاستمرار',
  ],
  gsmNotMine: [
    'If the GSM Number mentioned above does not belong to you, kindly update your GSM Number with ROP to receive the One-Time Password (OTP)',
    'إذا كنت لا تمتلك رقم الهاتف المذكور اعلاه ، يرجى تحديث بيانات هاتفك النقال في مركز الأحوال المدنية بشرطة عمان السلطانية ثم حاول اكمال عملية التسجيل في بوابة فيلور لخدمات المياه للحصول على رمز التحقق OTP',
  ],
};

/** The sign-in's own texts, beside those of the whole app. */
export const wording = (name: keyof typeof texts, input = '') =>
  texts[name][UserManager.isLangRTL() ? 1 : 0].replace('{input}', () => input);
