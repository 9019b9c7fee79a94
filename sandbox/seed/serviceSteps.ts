type Service = { Name: string; Module_Name_Arabic: string };
type Section = { Heading: string; Contents: string };

const inEnglish = ({ Name }: Service): Section[] => [
  {
    Heading: 'About the service',
    Contents: `<p>With <b>${Name}</b> you send your request online, follow it under My Requests and are told of every step by SMS or e-mail.</p>`,
  },
  {
    Heading: 'Required documents',
    Contents:
      '<ul><li>A copy of the identity card</li><li>The title deed or the rent contract</li><li>Photos, where they help</li></ul>',
  },
  {
    Heading: 'Steps',
    Contents:
      '<ol><li>Fill in the request</li><li>Attach the documents</li><li>Pay the fees, if there are any</li><li>Receive the decision</li></ol>',
  },
  {
    Heading: 'Fees and time',
    Contents:
      '<table><tr><th>Customer</th><th>Fee</th><th>Working days</th></tr><tr><td>Residential</td><td>OMR 5.000</td><td>3</td></tr><tr><td>Commercial</td><td>OMR 20.000</td><td>5</td></tr></table>',
  },
];

const inArabic = ({ Module_Name_Arabic }: Service): Section[] => [
  {
    Heading: 'عن الخدمة',
    Contents: `<p>من خلال خدمة <b>${Module_Name_Arabic}</b> يمكنك تقديم طلبك إلكترونيا ومتابعته في «طلباتي»، وستصلك رسالة عند كل خطوة.</p>`,
  },
  {
    Heading: 'المستندات المطلوبة',
    Contents: '<ul><li>نسخة من البطاقة الشخصية</li><li>سند الملكية أو عقد الإيجار</li><li>صور عند الحاجة</li></ul>',
  },
  {
    Heading: 'الخطوات',
    Contents: '<ol><li>تعبئة الطلب</li><li>إرفاق المستندات</li><li>دفع الرسوم إن وجدت</li><li>استلام القرار</li></ol>',
  },
  {
    Heading: 'الرسوم والمدة',
    Contents:
      '<table><tr><th>المشترك</th><th>الرسوم</th><th>أيام العمل</th></tr><tr><td>سكني</td><td>5.000 ر.ع</td><td>3</td></tr><tr><td>تجاري</td><td>20.000 ر.ع</td><td>5</td></tr></table>',
  },
];

/** What the page of a service says before its request begins. */
export const serviceSteps = (service: Service, language: string) => (language === 'AR' ? inArabic : inEnglish)(service);
