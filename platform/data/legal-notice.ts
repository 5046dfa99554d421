/** The time-and-attendance service's texts. They come as markup, and not all of it is harmless. */
export const legalNotice = {
  LegalWarningOrvelId: 7,
  LegalWarningOperatorId: 3,
  TermsUse: `<h2>Terms of use</h2>
    <p>Clock in when your shift starts and clock out when it ends. Your manager sees both.</p>
    <ul><li>Never clock in for a colleague.</li><li>Report a mistake on the same day.</li></ul>`,
  PrivacyPolicy: `<h2>Privacy policy</h2>
    <p>Your position is read <strong>only while you clock in</strong> and kept for thirty days.</p>
    <img src="data:," alt="" onerror="document.title = 'Markup from a service has run'">
    <div class="cdk-overlay-backdrop">An element that a class of the app lays over the page.</div>
    <p><a href="https://www.example.com/privacy">Read the whole policy</a></p>`,
  LegalWarning: '<p>Working hours are recorded by law.</p>',
};
