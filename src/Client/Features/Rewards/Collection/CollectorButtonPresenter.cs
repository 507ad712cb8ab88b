/*
 * Puts the collector rank icon and a badge on a transparent touch area that opens the collection
 * bonus dialog when tapped. The icon keeps itself up to date once it is initialized.
 */
using SkiaSharp;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter.Shared;

/// <summary>A button with the player's collector rank, which opens the album's bonuses.</summary>
public sealed class CollectorButtonPresenter : BasePresenter
{
    readonly CollectorRankIconPresenter _icon = new();

    public CollectorButtonPresenter()
    {
        var button = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.DECIDE);
        button.Put(_icon.Placed(static p => p.Stretch())).Marked(new BadgePresenter(BadgePresenter.BadgeType.Home_CollectionBonus));
        button.Named("CollectorRank").Object.Add(this);
        button.Clicked.Subscribe(_ => ShowDialog(new(), SharedDialogs.CollectionBonus));
    }

    /// <summary>
    /// Not done in the constructor, because Initialize subscribes to the icon's injected models,
    /// and fields can only be injected after construction.
    /// </summary>
    protected override void OnStarted() => _icon.Initialize();
}
