/*
 * Registers the shared header, with fixed values and with its live presenter, and a grid of
 * badges. Header fills the views directly and needs no model, while LiveHeader puts up the
 * presenter and reaches it through the injected scene model. Badges applies a list of actions to
 * new badges, one for each button.
 */
using Tarvo.Art;
using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

sealed class HeaderSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("header", static () => Header("ショップ", 118, 140, 12_480));
        // Tries long texts and large numbers; the stamina of 9,999 is far above its maximum of
        // 140.
        Samples.Add("header-long", static () =>
            Header("イベントクエスト「星ふる夜市と七つの貼り紙」　最終章　第12話", 9_999, 140, 1_234_567_890)
        );
        Samples.Add("header-live", static () => Ui.Layer("Live", Ui.Desk(), new LiveHeader()));
        Samples.Add("badges", Badges);
    }

    static SceneObject Header(string text, int stamina, int maxStamina, int gem)
    {
        var (title, player) = (new ShareHeaderSceneTitleView(), new ShareHeaderPlayerInfoView());
        title.Initialize(text, "クエスト一覧へ戻る", true, true);
        player.Initialize(stamina, maxStamina, gem, "item_0001_berry_red_a", "item_0001_gem_blue_a");
        player.Balloon.SetTimes("02分15秒", "01時間32分15秒");
        // The balloon is switched on by hand, after its times are set, so that it shows without a
        // tap.
        player.Balloon.Object.Active = true;
        return Ui.Layer("Screen", Ui.Desk(), new ShareHeaderView(title, player));
    }

    /// <summary>The header as on a screen.</summary>
    sealed class LiveHeader : Component
    {
        [Inject]
        readonly SharedSceneModel _sharedSceneModel;

        public LiveHeader()
        {
            Place.Stretch();
            Object.Put(new ShareHeaderPresenter());
        }

        /// <summary>
        /// Cannot move to the constructor: the injected field is still empty there.
        /// </summary>
        protected override void OnCreated() => _sharedSceneModel.ShowHeader(true, "持ちもの");
    }

    static SceneObject Badges()
    {
        // One action for each badge, in the order of the grid. The texts include a plain "3" and a
        // format that turns 128 into "128+".
        Action<BadgeView>[] marks =
        [
            static b => b.UseExclamation(),
            static b => b.UseNew(),
            static b => b.UseText("3"),
            static b => b.UseText("128", "{0}+"),
            static b => b.UseImage("pop_gacha_baloon_home"),
            static b => b.UseImage("icon_challenge_pop_event"),
            static b => b.UseJourneyTimer(JourneyEnum.STATUS.OnJourney, 1500, ServerTime.Now),
            static b =>
            {
                // The threshold is set before the timer starts. The 5 given to the timer lies
                // below 600, so this badge shows the changed colour, unlike the one with 1500.
                b.ColorChangeTimeThreshold = 600;
                b.UseJourneyTimer(JourneyEnum.STATUS.OnJourney, 5, ServerTime.Now);
            },
            static b => b.UseJourneyTimer(JourneyEnum.STATUS.Complete, 0, default),
        ];
        var row = Ui.Grid(5, 300, 112, 40);
        foreach (var mark in marks)
        {
            var badge = new BadgeView();
            // The badge gets its mark before it is attached to its button.
            mark(badge);
            row.Put(Ui.Secondary("おつかい", Sign.Flag).Marked(badge));
        }
        row.Place.Stretch(140, 200, 140, 200);
        return Ui.Layer("Badges", Ui.Desk(), row);
    }
}
