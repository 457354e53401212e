/**
 * Shows a single Turkish heading saying that the page was not found.
 */
export function RootNotFoundPage() {
  return <h1>Sayfa bulunamadı</h1>
}
