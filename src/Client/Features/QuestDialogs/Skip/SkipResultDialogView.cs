/*
 * Lays out the result dialog: a scrolling column of rows, a panel of perk cards above it and one
 * button. The presenter first chooses whether the perk panel is active, then calls SetHeight, then
 * adds rows with CreateResultItem. The looping level-up sound is started and stopped through a
 * pair of methods that share a flag, because its clip is loaded asynchronously.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The results of the runs, one below the other.</summary>
public sealed class SkipResultDialogView : DialogView
{
    const float Width = SkipResultItemView.Width + 150;
    const float PerkScale = .8f;
    const float PerksHeight = 180;

    readonly VerticalGroup _perks;
    readonly AudioSource _levelUpSound = new() { Loop = true };
    /// <summary>
    /// True between a request for the sound and its stop, even while the clip is still loading.
    /// </summary>
    bool _isCounting;
    readonly Panel _panel;
    readonly VerticalGroup _rows = Ui.Column().Gap(24);
    readonly CustomScrollRect _scroll;
    readonly CustomButton _closeButton = Ui.Primary("");

    public SkipResultDialogView()
    {
        (_rows.Align, _rows.Padding) = (LayoutAlign.UpperCenter, new Padding(0, 0, 10, 16));
        _scroll = Ui.Scroll(_rows);
        var cards = Ui.Row().Gap(26);
        foreach (var perk in PerkExpInfos)
            cards.Put(perk);
        _perks = Ui.Column(
                Ui.Row(Ui.Glyph(Sign.Bulb, 34, Palette.Quiet), Ui.Text(Type.Caption, "天啓"))
                    .Gap(8)
                    .Aligned(LayoutAlign.MiddleLeft)
                    .FillAcross(),
                cards.High(PerkExpInfoView.Height).FillAcross()
            )
            .Gap(10);
        // The width is divided by the scale, so that the panel ends up as wide as a row: 1350 /
        // 0.8 = 1687.5, drawn at 0.8.
        _perks.Place.Pin(.5f, 0).At(0, 204).Sized(SkipResultItemView.Width / PerkScale, PerkExpInfoView.Height + 44);
        _perks.Place.LocalScale = new(PerkScale, PerkScale, 1);
        _panel = Ui.Dialog("スキップ結果", Width, 900, Ui.Buttons(_closeButton));
        Body(_panel.Put(_scroll, _perks));
        this.With(_levelUpSound);
    }

    /// <summary>
    /// The initializer runs before the constructor's body, which puts these same cards into the
    /// panel.
    /// </summary>
    public IReadOnlyList<PerkExpInfoPresenter> PerkExpInfos { get; } = PerkExpInfoPresenter.ForParty();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetTitleText(string title) => _panel.Title = title;

    public void SetButtonText(bool isAnimation, bool isJourney) =>
        _closeButton.Say(
            isAnimation ? "結果を見る"
            : isJourney ? "確認完了"
            : "スキップ完了"
        );

    /// <param name="rows">The expected number of rows.</param>
    public void SetHeight(int rows)
    {
        // Each row takes 196 plus the gap of 24, and the panel stops growing at 960. With perks,
        // one row gives 256 + 180 + 220 = 656, while three give 1096 and are cut to 960, so the
        // rest scrolls. Zero rows count as one.
        var perks = _perks.Object.ActiveSelf ? PerksHeight : 0;
        _panel.Sized(Width, Math.Min(256 + perks + Math.Max(1, rows) * (SkipResultItemView.Height + 24), 960));
        _scroll.Place.Stretch(66, 176 + perks, 66, 64);
    }

    public void PerkUnitSetActive(bool isActive) => _perks.Object.Active = isActive;

    public async Task PlayLevelUpSound()
    {
        _isCounting = true;
        var clip = await LoadAudioAsset("se_count");
        // The sound may have been stopped during loading. Without this check, the loop would start
        // after its stop and go on.
        if (!_isCounting || IsGone)
            return;
        _levelUpSound.Clip = clip;
        _levelUpSound.Play();
    }

    public void StopLevelUpSound()
    {
        _isCounting = false;
        _levelUpSound.Stop();
    }

    public T CreateResultItem<T>()
        where T : SkipResultItemPresenter, new() => ObjectTemplate.Of<T>().Copy<T>(_rows.Object);

    public void SetScrollDown() => _scroll.NormalizedPosition = new(0, 0);
}
