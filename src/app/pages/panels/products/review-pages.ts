import { Component } from '@angular/core';
import { PickPageComponent } from '../kit/pick-page.ts';
import { partReview } from './part-editor.ts';
import { designs, furtherDetails } from './part-kinds.ts';
import { PartReviewComponent } from './part-review.ts';

const imports = [PartReviewComponent, PickPageComponent];
const template = `
  <app-pick-page [heading]="heading" [of]="review.products">
    <ng-template><app-part-review [of]="review" /></ng-template>
  </app-pick-page>
`;

@Component({ selector: 'app-product-designs', imports, template })
export class AdminProductDesignsComponent {
  protected readonly heading = 'طرح های کالا';
  protected readonly review = partReview(designs());
}

@Component({ selector: 'app-further-detail', imports, template })
export class AdminFurtherDetailComponent {
  protected readonly heading = 'ویژگی های کالا';
  protected readonly review = partReview(furtherDetails());
}
