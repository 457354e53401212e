import { index, rootRoute, route } from '@tanstack/virtual-file-routes'

/** Every screen of both sites. `frames.ts` gives each its frame; `redirects.ts` holds what only leads elsewhere. */
export const routes = rootRoute('app/root.route.tsx', [
  // Landings and public pages
  index('site/home/home.route.tsx'),
  route('/index', 'site/home/index-landing.route.tsx'),
  route('/@{$slug}', 'site/bio/public-bio.route.tsx'),
  route('/ozellikler', 'site/features/ozellikler.route.tsx'),
  route('/features', 'site/features/features.route.tsx'),
  route('/sss', 'site/faq/sss.route.tsx'),
  route('/faq', 'site/faq/faq.route.tsx'),
  route('/hakkimizda', 'site/company/hakkimizda.route.tsx'),
  route('/about', 'site/company/about.route.tsx'),
  route('/iletisim', 'site/company/iletisim.route.tsx'),
  route('/contact', 'site/company/contact.route.tsx'),
  route('/veri-silme', 'site/company/veri-silme.route.tsx'),
  route('/data-deletion', 'site/company/data-deletion.route.tsx'),
  route('/demo', 'site/company/demo.route.tsx'),
  route('/indir', 'site/download/download.route.tsx'),
  route('/rehber', [
    index('guides/library/index.route.tsx'),
    route('/$slug', 'guides/articles/article.route.tsx'),
  ]),
  route('/araclar', [index('guides/tools/index.route.tsx'), route('/$slug', 'guides/tools/tool.route.tsx')]),
  route('/en', [
    index('site/home/english-home.route.tsx'),
    route('/guides', [
      index('guides/library/english-index.route.tsx'),
      route('/$slug', 'guides/articles/english-article.route.tsx'),
    ]),
    route('/tools', [
      index('guides/tools/english-index.route.tsx'),
      route('/$slug', 'guides/tools/english-tool.route.tsx'),
    ]),
  ]),

  // Coming in
  route('/login', 'accounts/sign-in/login.route.tsx'),
  route('/auth/approve-login', 'accounts/approval/approve-login.route.tsx'),
  route('/auth/onayla', 'accounts/approval/confirm-login.route.tsx'),
  route('/oturum-sifirla', 'accounts/session/session-reset.route.tsx'),
  route('/onboarding', 'accounts/onboarding/onboarding.route.tsx'),
  route('/davet/$code', 'accounts/invites/invite-code.route.tsx'),

  // Account and settings
  route('/account', 'accounts/account/account.route.tsx'),
  route('/hesap-devri', 'accounts/takeover/takeover.route.tsx'),
  route('/profil', 'accounts/profile/profile.route.tsx'),
  route('/settings', 'accounts/settings/settings.route.tsx'),
  route('/sablonlar', 'accounts/templates/templates.route.tsx'),
  route('/ekip', [index('accounts/team/team.route.tsx'), route('/katil', 'accounts/team/join.route.tsx')]),
  route('/bio', 'site/bio/bio-settings.route.tsx'),
  route('/connect', 'connections/connect.route.tsx'),

  // Making and publishing posts
  route('/create', 'composer/create.route.tsx'),
  route('/x', 'composer/x/x.route.tsx'),
  route('/giydirme', 'composer/try-on/try-on.route.tsx'),
  route('/koleksiyonlar', 'collections/collections.route.tsx'),
  route('/posts', [index('posts/list/list.route.tsx'), route('/$id', 'posts/detail/post.route.tsx')]),

  // Planning
  route('/calendar', 'planning/calendar/calendar.route.tsx'),
  route('/analiz', 'planning/analytics/analytics.route.tsx'),
  route('/buyume', 'planning/growth/growth.route.tsx'),
  route('/chat', 'planning/chat/chat.route.tsx'),

  // The shop desk
  route('/bugun', 'shopdesk/today.route.tsx'),
  route('/mesajlar', 'shopdesk/inbox.route.tsx'),
  route('/musteriler', 'shopdesk/customers.route.tsx'),
  route('/otoyanit', 'shopdesk/auto-replies.route.tsx'),
  route('/otomasyon', 'shopdesk/automation.route.tsx'),
  route('/kampanyalar', 'shopdesk/campaigns/campaigns.route.tsx'),
  route('/siparisler', 'shopdesk/orders/orders.route.tsx'),
  route('/urunler', 'shopdesk/products.route.tsx'),
  route('/topluluk', 'shopdesk/community.route.tsx'),
  route('/kurulum', 'shopdesk/setup-guide.route.tsx'),

  // Staff and developers
  route('/admin', 'staff/admin.route.tsx'),
  route('/ui', 'site/gallery/gallery.route.tsx'),
])
