/**
 * Holds the choices of the feedback form and the frequent questions, in English and Arabic. The
 * form's three tables make a tree through their ids: `Table2` points to `Table1` by
 * `ComplaintTypeID`, and `Table1` to `Table` by `FeedbackTypeID`. "No water" (122) thus belongs to
 * "Water supply" (12), which belongs to "Complaint" (1). Suggestions and appreciations have no
 * rows below them.
 */
const COMPLAINT = 1;

/** The lists of the feedback form. */
export const feedbackTypes = {
  Table: [
    { FeedbackTypeID: COMPLAINT, FeedbackName: 'Complaint', ArabicName: 'شكوى' },
    { FeedbackTypeID: 2, FeedbackName: 'Suggestion', ArabicName: 'اقتراح' },
    { FeedbackTypeID: 3, FeedbackName: 'Appreciation', ArabicName: 'شكر وتقدير' },
  ],
  Table1: [
    { ComplaintTypeID: 11, ComplaintType: 'Billing', ArabicName: 'الفواتير', FeedbackTypeID: COMPLAINT },
    { ComplaintTypeID: 12, ComplaintType: 'Water supply', ArabicName: 'إمدادات المياه', FeedbackTypeID: COMPLAINT },
  ],
  Table2: [
    { SubComplaintID: 111, SubComplaint: 'High bill', ArabicName: 'فاتورة مرتفعة', ComplaintTypeID: 11 },
    { SubComplaintID: 112, SubComplaint: 'Bill not received', ArabicName: 'لم تصل الفاتورة', ComplaintTypeID: 11 },
    { SubComplaintID: 121, SubComplaint: 'Low pressure', ArabicName: 'ضغط منخفض', ComplaintTypeID: 12 },
    { SubComplaintID: 122, SubComplaint: 'No water', ArabicName: 'انقطاع المياه', ComplaintTypeID: 12 },
  ],
};

/**
 * Takes the English question and answer first, then the Arabic ones, while the result puts the two
 * questions together. All four are strings, so the compiler won't notice a wrong order.
 */
const faq = (QuestionEN: string, AnswerEN: string, QuestionAR: string, AnswerAR: string) => ({
  QuestionEN,
  QuestionAR,
  AnswerEN,
  AnswerAR,
});

/**
 * One array for all importers, so a change made to it at run time would show everywhere. The
 * answers are mere text: the days from the 5th to the 25th, for example, are not tied to a setting
 * here.
 */
export const frequentQuestions = [
  faq(
    'How can I pay my bill?',
    'Open "Topup & Pay Bills" in the menu, enter your account number and pay with your bank card. Customers who have signed in can pay all accounts of a group at once.',
    'كيف يمكنني دفع فاتورتي؟',
    'افتح خدمة دفع الفواتير من القائمة، وأدخل رقم حسابك، ثم ادفع ببطاقتك المصرفية. ويمكن للعملاء المسجلين دفع فواتير جميع حسابات المجموعة دفعة واحدة.',
  ),
  faq(
    'How do I send my meter reading?',
    'Sign in and open "Self Meter Read" between the 5th and the 25th of the month. Enter the black digits of your meter and add a photo of it.',
    'كيف أرسل قراءة العداد؟',
    'سجّل الدخول وافتح خدمة قراءة العداد الذاتية بين اليوم الخامس واليوم الخامس والعشرين من الشهر. أدخل الأرقام السوداء في العداد وأرفق صورة له.',
  ),
  faq(
    'What should I do about a water leak?',
    'Report it with "Report a Water Leak". You need no user account for that. Mark the place on the map, so that our team finds it quickly.',
    'ماذا أفعل عند وجود تسرب للمياه؟',
    'أبلغ عنه من خلال خدمة الإبلاغ عن تسرب المياه، ولا يلزمك تسجيل الدخول. حدد الموقع على الخريطة ليصل إليه فريقنا بسرعة.',
  ),
  faq(
    'Why is my bill higher than usual?',
    'Most households use more water in summer. Compare the months under "Understand Your Usage", and check your taps and tank for leaks.',
    'لماذا فاتورتي أعلى من المعتاد؟',
    'تستهلك معظم المنازل مياهاً أكثر في الصيف. قارن بين الأشهر في صفحة الاستهلاك، وتحقق من عدم وجود تسرب في الصنابير والخزان.',
  ),
  faq(
    'How do I move an account to a new owner?',
    'Ask for a change of ownership. You need the title deed and the identity card of the new owner, and the last bill must be paid.',
    'كيف أنقل الحساب إلى مالك جديد؟',
    'قدّم طلب تغيير الملكية مرفقاً بسند الملكية وبطاقة هوية المالك الجديد، بعد سداد آخر فاتورة.',
  ),
];
