/*
 * Wraps the template operations as mutations, each marked as a change to 'business' and retried by
 * the same rule.
 */
import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { addPostTemplate, deletePostTemplate, setDefaultPostTemplate } from './operations.ts'

export const addTemplateMutation = () =>
  mutationOptions({
    // A template added this way is sent as the default. No look is sent, so the server's schema
    // fills in null.
    mutationFn: (template: { name: string; imageData: string }) =>
      addPostTemplate({ data: { ...template, isDefault: true } }),
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })

export const defaultTemplateMutation = () =>
  mutationOptions({
    // Mutations with the same scope id run one after another, so of two quick choices the later is
    // sent last.
    mutationFn: (id: string) => setDefaultPostTemplate({ data: id }),
    meta: { changes: ['business'] },
    retry: retryIfLost,
    scope: { id: 'default-template' },
  })

export const deleteTemplateMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => deletePostTemplate({ data: id }),
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })
