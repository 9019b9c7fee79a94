/**
 * Supplies the announcements in English and Arabic, each a title and a body of HTML. The helper
 * takes the titles as a pair and the bodies singly, and its parameter names become the keys of the
 * result, so renaming a parameter, even `AnnoncementContentEN`, changes what is served.
 */
const announcement = (
  [AnnouncementsEN, AnnouncementsAR]: [string, string],
  AnnoncementContentEN: string,
  AnnouncementContentAR: string,
) => ({ AnnouncementsEN, AnnouncementsAR, AnnoncementContentEN, AnnouncementContentAR });

/**
 * Builds new objects on each call, so a change to one result doesn't reach the next. The bodies
 * differ on purpose in their markup: inline styles with escaped quotes, links, a table and plain
 * paragraphs. Their line breaks and indents are part of the strings.
 */
export const seedAnnouncements = () => [
  announcement(
    ['New payment channels', 'قنوات دفع جديدة'],
    `<p><b>Pay your bill in less than a minute</b></p>
     <p style="font-family:&quot;Calibri&quot;,sans-serif">You can now pay all bills of a group at once and keep your cards for the next time.
     <a href="https://www.example.com/en-us/">Read more</a></p>`,
    `<p><b>ادفع فاتورتك في أقل من دقيقة</b></p>
     <p style="font-family:&quot;Calibri&quot;,sans-serif">يمكنك الآن دفع جميع فواتير المجموعة دفعة واحدة وحفظ بطاقاتك للمرة القادمة.
     <a href="https://www.example.com/ar-om/">اقرأ المزيد</a></p>`,
  ),
  announcement(
    ['Planned maintenance', 'أعمال صيانة مجدولة'],
    `<p><b>Planned maintenance this week</b></p>
     <table><tr><th>Area</th><th>From</th><th>To</th></tr>
     <tr><td>Al Khuwair</td><td>Sunday 22:00</td><td>Monday 04:00</td></tr>
     <tr><td>Al Amerat</td><td>Tuesday 23:00</td><td>Wednesday 05:00</td></tr></table>`,
    `<p><b>أعمال صيانة مجدولة هذا الأسبوع</b></p>
     <table><tr><th>المنطقة</th><th>من</th><th>إلى</th></tr>
     <tr><td>الخوير</td><td>الأحد 22:00</td><td>الاثنين 04:00</td></tr>
     <tr><td>العامرات</td><td>الثلاثاء 23:00</td><td>الأربعاء 05:00</td></tr></table>`,
  ),
  announcement(
    ['Save water', 'رشد استهلاكك'],
    `<p><b>A dripping tap wastes 20 litres a day</b></p><p>Check your taps and tanks, and read your meter before and after a night without use.</p>`,
    `<p><b>الصنبور الذي يقطر يهدر 20 لترا في اليوم</b></p><p>افحص الصنابير والخزانات، واقرأ العداد قبل ليلة دون استهلاك وبعدها.</p>`,
  ),
];
