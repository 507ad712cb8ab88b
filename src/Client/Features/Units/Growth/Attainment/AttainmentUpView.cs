using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The unit's stars with the next one blinking, and that one's benefits and cost.</summary>
public sealed class AttainmentUpView : GrowthMenuView
{
    const float StarSize = 76;

    /// <summary>The stars after the first, which every unit has.</summary>
    readonly StarView[] _starIcons = [.. Enumerable.Range(0, 5).Select(static _ => new StarView(StarSize))];
    readonly Blinker _blinker = new(holdShown: 1, holdHidden: 1);
    readonly Label _descriptionLabel = Ui.Text(Type.Small with { Color = Palette.MintDeep, Align = TextAlign.MiddleLeft });
    readonly HorizontalGroup _descriptionParent;
    readonly CustomButton _detailButton = Ui.Quiet("一覧", size: 24);

    public AttainmentUpView()
        : base("スター解放", Sparkles.Burst(Sign.Star, 20, 500))
    {
        var stars = Ui.Row(new StarView(StarSize)).Put([.. _starIcons]).Gap(8);
        _descriptionParent = Ui.Row(Ui.Text(Type.Caption, "次のスター"), _descriptionLabel.Grow().High(100)).Gap(24);
        var top = Ui.Row(stars, Ui.Spacer(), _detailButton.Wide(112).High(60));
        var card = Ui.Card().Holding(Ui.Column(top.FillAcross(), _descriptionParent.FillAcross()).Gap(4), new Padding(28, 28, 12, 4));
        Build([card.Grow(), Status], Ui.Row(RawMaterialIcon), "スターは最大です");
    }

    public StatusPresenter Status { get; } = new();
    public MaterialSlotView RawMaterialIcon { get; } = new();
    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;

    /// <summary>Shows the unit's stars, and lets the next one blink.</summary>
    public void SetStars(int attainmentCount, int maxCount)
    {
        foreach (var (index, star) in _starIcons.Index())
            (star.Object.Active, star.Shown.Alpha) = (index + 1 < maxCount, index + 1 < attainmentCount ? 1 : 0);
        SetStarBlink(attainmentCount < maxCount ? attainmentCount - 1 : -1, 0, 1, isFirst: true);
    }

    /// <param name="index">The index among the stars after the first. An index outside them only stops the blinking.</param>
    public void SetStarBlink(int index, float fromValue, float toValue, bool isFirst)
    {
        _blinker.Stop();
        if (_starIcons.ElementAtOrDefault(index) is { } star)
            _blinker.Start(star.Shown, fromValue, toValue, isAtOnce: isFirst);
    }

    /// <param name="after">Null if there is no next star.</param>
    public void SetReward(UnitAttainmentStatusMaster before, UnitAttainmentStatusMaster? after, IEnumerable<ItemMaster> itemMasters)
    {
        _descriptionParent.Object.Active = after is not null;
        if (after is null)
            return;
        var text = AttainmentDescriptionMessages.CreateDescriptionText(before, after, itemMasters, isDetail: false);
        _descriptionLabel.Text = text.Length > 0 ? text.TrimEnd() : AttainmentDescriptionMessages.StatusLabelMessage;
    }
}
