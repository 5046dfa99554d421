/** An answer as it reads on the screen. The numbers of its steps are drawn by styles, which leave no text to copy. */
export function readAnswer(element: HTMLElement): string {
  const numbers = [...element.querySelectorAll('ol')].flatMap(({ start, children }) =>
    [...children].map((step, index) => {
      const number = document.createTextNode(`${start + index}. `);
      (step.querySelector(':scope > p') ?? step).prepend(number);
      return number;
    }),
  );
  const text = element.innerText.trim();
  for (const number of numbers) number.remove(); // before anybody sees them
  return text;
}
