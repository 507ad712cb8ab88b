/*
 * Lays out the card shared by the rows of a ranking list and the player's own row: crown and rank,
 * icon, name and title, emblem, collector rank, value, and a right end for subclasses to fill. The
 * constructor builds it all once. Afterwards subclasses write to the protected labels, call
 * SetKind for the kind of ranking and SetRankIcon for each rank. The crown and the difficulty
 * start hidden.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A ranked player's card, with the rank, the profile and the value.</summary>
public abstract class RankedPlayerView : BaseView
{
    public const float Width = 1380;
    public const float Height = 112;

    /// <summary>
    /// In order of rank, with rank 1 at index 0. The length also decides how many ranks get a
    /// crown.
    /// </summary>
    static readonly SKColor[] _medals = [Palette.Gold, new(0xFFC3CDE4), new(0xFFD79A6B)];

    protected readonly Card _card = Ui.Card();
    protected readonly Label _rankingLabel = Ui.Text(Type.Number with { Size = 34 });
    /// <summary>
    /// Markup is off, so that a player's name is shown as written.
    /// </summary>
    protected readonly Label _nameLabel = Ui.Text(Type.Heading with { Markup = false }, "", TextAlign.MiddleLeft);
    protected readonly Label _captionLabel = Ui.Text(Type.Note, "", TextAlign.MiddleRight);
    protected readonly Label _valueLabel = Ui.Text(Type.Number with { Size = 36 }, "", TextAlign.MiddleRight);
    protected readonly Label _difficultyLabel = Ui.Text(Type.Note with { Color = Palette.CoralDeep }, "", TextAlign.MiddleRight);

    /// <summary>The right end, which keeps its space when it is empty.</summary>
    protected readonly HorizontalGroup _end = Ui.Row();

    readonly Sticker _rankingIconImage = new("no medal", static (_, _) => { }, 8);
    readonly HorizontalGroup _collectorPlace = Ui.Row();
    readonly HorizontalGroup _valuePlace = Ui.Row();

    protected RankedPlayerView()
    {
        var icon = new SceneObject("Icon").Put(PlayerIcon);
        // Scales the icon from its own size to 96, which fits the column of 112.
        PlayerIcon.Place.LocalScale = new(96f / IconFrameView.Size, 96f / IconFrameView.Size, 1);
        _collectorPlace.Put(CollectorRankIcon.Wide(88).High(88));
        _valuePlace.Put(
            Ui.Column(_captionLabel.FillAcross(), _valueLabel.FillAcross(), _difficultyLabel.FillAcross().Hidden()).Gap(0).Grow()
        );
        // The fixed columns take 130 + 112 + 72 + 88 + 290 + 160 = 852 of the 1380, so the growing
        // name column gets less than 528 after gaps and padding. Widening a column takes space
        // from the names.
        _card.Holding(
            Ui.Row(
                Ui.Column(_rankingIconImage.Sized(64, 48).Hidden(), _rankingLabel.FillAcross()).Gap(0).Wide(130),
                Ui.Row(icon).Wide(112),
                Ui.Column(_nameLabel.FillAcross(), TitleItem.Wide(280).High(48)).Gap(6).Aligned(LayoutAlign.MiddleLeft).Grow(),
                EmblemIcon.Wide(72).High(72),
                _collectorPlace,
                _valuePlace.Wide(290),
                _end.Wide(160)
            ),
            new Padding(20, 24, 4, 4)
        );
        _card.Place.Stretch();
        this.Put(_card).Sized(Width, Height);
    }

    public PlayerIconPresenter PlayerIcon { get; } = new();
    public TitleItemPresenter TitleItem { get; } = new();
    public EmblemIconPresenter EmblemIcon { get; } = new();
    public CollectorRankIconPresenter CollectorRankIcon { get; } = new();

    /// <summary>Collectors are ranked by their book, which every row shows anyway, so they have no other value.</summary>
    protected void SetKind(Kind kind)
    {
        _captionLabel.Text = RankingTexts.CaptionOf(kind);
        // Hides the number but not its column, so the caption stays beside the collector rank.
        _valueLabel.Object.Active = kind != Kind.CollectionBook;
        // The collector rank normally stands before the value, and after it in a collectors'
        // ranking. Taking the value's index swaps the two neighbors either way: from 4 and 5 to 5
        // and 4, and back. If the order is already right, nothing moves, so repeated calls are
        // harmless.
        var isBookLast = _collectorPlace.Object.SiblingIndex > _valuePlace.Object.SiblingIndex;
        if (isBookLast != (kind == Kind.CollectionBook))
            _collectorPlace.Object.SiblingIndex = _valuePlace.Object.SiblingIndex;
    }

    /// <summary>Shows a crown for the first three.</summary>
    protected void SetRankIcon(int rank)
    {
        // Ranks 1 to 3 have a crown. 0, which callers pass for no rank, and 4 or more hide it.
        _rankingIconImage.Object.Active = rank >= 1 && rank <= _medals.Length;
        if (_rankingIconImage.Object.Active)
            _rankingIconImage.Show(("crown", rank), (c, r) => DrawCrown(c, r, _medals[rank - 1]));
    }

    static void DrawCrown(SKCanvas c, SKRect r, SKColor hue)
    {
        // The outline is 54 wide and 34 high around the origin, so it fits the 64 by 48 sticker
        // when moved to the middle.
        var crown = Shape.Svg("M-22 16L-27-11L-12 0L0-18L12 0L27-11L22 16Z").At(r.MidX, r.MidY, 1);
        c.Sticker(crown, Ink.Down(r, hue.Light(.25f), hue.Deep(.15f)), 4, 2);
        c.DrawCircle(r.MidX, r.MidY + 6, 4.5f, Ink.Fill(SKColors.White));
    }
}
