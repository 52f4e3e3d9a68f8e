/*
 * Reads the common questions and shows the active ones as cards, with a mark for important ones
 * and a link where there is one. The reading feeds a linked signal that filters it and remembers
 * its last result, and the template draws from that signal. When the list is empty, the outcome
 * component takes its place and is given the reading itself. Returning to the page starts the
 * reading again.
 */
import { Component, inject, linkedSignal } from '@angular/core';
import chatbubbleEllipsesOutline from 'icons/chatbubble-ellipses-outline.svg';
import globeOutline from 'icons/globe-outline.svg';
import starHalf from 'icons/star-half.svg';
import starOutline from 'icons/star-outline.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import type { CommonQuestion } from '../../services/records/site.ts';
import { SiteService } from '../../services/site.service.ts';
import { loadedOnce, noneFound } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenPageReturns } from '../../shared/page/shown-again.ts';

/** The published answers to what people often ask. */
@Component({
  selector: 'app-common-questions',
  imports: [IconDirective, OutcomeComponent, PageComponent],
  template: `
    <app-page heading="سوالات متداول" [refresh]="true" [share]="true" [up]="true">
      <div class="column narrow">
        @for (question of list(); track question.id) {
          <article class="card">
            <h2>
              {{ question.title }}
              <app-icon name="chatbubble-ellipses-outline" />
            </h2>
            <p>
              @if (question.isImportant) {
                <app-icon class="bad" name="star-half" role="img" aria-label="مهم" />
              } @else {
                <app-icon class="warn" name="star-outline" />
              }
              <span [textContent]="question.description"></span>
            </p>
            @if (question.link) {
              <a [href]="question.link" [title]="question.title">
                <app-icon name="globe-outline" />
                لینک
              </a>
            }
          </article>
        } @empty {
          <app-outcome class="card" empty="هنوز سوالی ثبت نشده است!" [of]="questions" [isEmpty]="true" />
        }
      </div>
    </app-page>
  `,
  styleUrl: './common-questions.css',
})
export class CommonQuestionsComponent {
  private readonly site = inject(SiteService);

  protected readonly questions = loadedOnce(() => this.site.GetAllCommonQuestions(), noneFound);
  /** What has been read once stays when a later read brings nothing. */
  protected readonly list = linkedSignal<CommonQuestion[] | null | undefined, CommonQuestion[]>({
    source: this.questions.value,
    // Inactive questions are dropped: of three with one inactive, two are shown. If a later
    // reading gives null or undefined, those two stay; before any result the list is empty. An
    // answer that is an empty array is a real result and does clear the list.
    computation: (all, former) => all?.filter(({ isActive }) => isActive) ?? former?.value ?? [],
  });

  constructor() {
    // The template asks for these icons by their names in kebab case, so chatbubbleEllipsesOutline
    // here serves chatbubble-ellipses-outline there. An icon used in the template has to be
    // registered here too.
    addIcons({ chatbubbleEllipsesOutline, globeOutline, starHalf, starOutline });
    whenPageReturns(this.questions.retry);
  }
}
