import { documentAddress } from './documents.ts';

interface ModuleDetails {
  description?: string;
  /** Where it opens, if not at the page that stands for all modules. */
  launch_url?: string | null;
  exam_result?: string;
  downloads?: { name: string; type: string; url: string }[];
}

const download = (name: string, file: string) => ({ name, type: 'download', url: documentAddress(file) });

/** What the learning service tells of a module beyond its lists. Those that are missing here have nothing more to tell. */
export const moduleDetails: Record<number, ModuleDetails | undefined> = {
  301: {
    description: '<p>How long may a soup stand? Ten questions from our own kitchens, and the answers.</p>',
    downloads: [download('Cooling times.pdf', 'dessert-wines.pdf')],
  },
  302: {
    description:
      '<p>Every guest has the right to know what is on the plate. In this module you learn the fourteen allergens by sight and practise the three questions that keep people safe.</p>' +
      '<ul><li>Where allergens hide in our menu</li><li>What to say when you are not sure</li><li>How to pass an order on to the kitchen</li></ul>',
    downloads: [
      download('Allergen chart, autumn menu.pdf', 'dessert-wines.pdf'),
      download('Order card for allergies.png', 'latte-art.png'),
      download(
        'Everything that the kitchen, the bar and the floor have agreed about cross-contamination.pptx',
        'plating.pptx',
      ),
    ],
  },
  312: {
    description: '<p>Where the exits are, and who counts the guests.</p>',
    exam_result: '92%',
    downloads: [download('Escape routes, ground floor.pdf', 'dessert-wines.pdf')],
  },
  // Nothing but a title, and nowhere to go.
  332: { launch_url: null },
  342: {
    description:
      '<p>A face for each name.<img src="data:," onerror="document.title = \'Markup from a service has run\'"></p>',
    launch_url: 'javascript:alert("A module has run")',
  },
};
