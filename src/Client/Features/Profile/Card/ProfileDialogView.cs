/*
 * Lays out the profile dialog: the card on the left, the owner's texts or the editing bar below
 * it, achievements and buttons on the right. The constructor builds the parts for all states, and
 * later calls mostly switch them on and off: Initialize for an own or another player's card,
 * UpdateProfileEditMode for editing, SetScreenshotSetting for the picture. Clicks leave as
 * observables; values come in through SetContent and the public child presenters. Initialize has
 * to run before the edit mode changes, because that depends on _isMy.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The card, with its owner's texts below it and achievements beside it. Texts by players are never parsed as markup.</summary>
public sealed class ProfileDialogView : DialogView
{
    /// <summary>
    /// The opacity of everything in _uiGroup during editing; the card and the editing bar stay at
    /// full strength.
    /// </summary>
    const float EditAlpha = .15f;
    const float Left = 44;
    /// <summary>
    /// The owner's texts and the editing bar share this place, as the bar covers the faded texts
    /// during editing.
    /// </summary>
    const float BelowCard = 776;

    readonly Label _rank = Ui.Text(Type.GreatNumber with { Size = 48 });
    readonly Label _name = new("", Type.GreatNumber with { Size = 48, Align = TextAlign.MiddleLeft }) { Markup = false };
    readonly Label _comment = new("", Type.Heading with { Align = TextAlign.MiddleLeft }) { Markup = false };
    readonly Label _playerId = Ui.Text(Type.Number, align: TextAlign.MiddleRight);
    readonly ProfileRankView _collectionRank = new("コレクション");
    readonly ProfileRankView _powerRank = new("総戦力");
    readonly CustomToggle _rankDataToggle = Ui.Switch(isOn: true).Named("RankToggle");
    readonly Label _rankDataToggleText = Ui.Text(Type.Note, "画像に入れる", TextAlign.MiddleRight);

    readonly CustomButton _changeNameButton = Ui.Quiet("名前", size: 26).Sized(190, 52);
    readonly CustomButton _changeCommentButton = Ui.Quiet("ひとこと", size: 26).Sized(190, 52);
    readonly CustomButton _copyIdButton = Ui.Quiet("コピー", size: 24).Sized(130, 52);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる").Sized(224, 84);
    readonly CustomButton _captureScreenButton = Ui.Secondary("画像にする", Sign.Camera, 28).Sized(472, 68);
    readonly CustomButton _profileDecorationEditButton = Ui.Primary("飾る").Sized(224, 84);
    readonly CustomButton _profileDecorationEditEndButton = Ui.Primary("できあがり");
    readonly CustomButton _profileDecorationEditCancelButton = Ui.Quiet("やめる").Sized(240, 84);
    readonly CustomButton _profileDecorationAllDeleteButton = Ui.Secondary("すべてはがす", size: 28);

    /// <summary>
    /// Hidden in the dialog; only the screenshot shows it.
    /// </summary>
    readonly Label _rightsObject = Ui.Text(Type.Heading with { Color = Palette.Quiet }, "★ わたしのプロフィールカード ★");
    /// <summary>
    /// Holds texts, achievements and buttons, but neither the card nor the editing bar, so that
    /// editing can fade and block them all in one step.
    /// </summary>
    readonly CanvasGroup _uiGroup = new();
    readonly SceneObject _idRow;
    /// <summary>
    /// Only the two rows with places. The switch hides these and stays visible itself, so that it
    /// can be turned on again.
    /// </summary>
    readonly SceneObject _rankingDataObject;
    /// <summary>
    /// The whole block with heading, switch and rows; a screenshot without rankings hides all of
    /// it.
    /// </summary>
    readonly SceneObject _rankingCard;
    readonly SceneObject _decorationEditUIParent;
    /// <summary>
    /// Invisible, but it covers the dialog and catches taps while it is active.
    /// </summary>
    readonly Image _modal = new() { Color = SKColors.Transparent };
    readonly Panel _panel;
    /// <summary>
    /// False until Initialize has run, and on a screenshot's copy afterwards too.
    /// </summary>
    bool _isMy;

    public ProfileDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _profileDecorationEditButton.Marked(new BadgePresenter(BadgePresenter.BadgeType.Profile_Decoration));
        _idRow = Ui.Field("ID", _playerId, _copyIdButton).FillAcross();
        _rankingDataObject = Ui.Column(_collectionRank, _powerRank).Gap(4).FillAcross();
        _rankingCard = Ui.Card()
            .Holding(
                Ui.Column(
                        Ui.Field(Ui.Text(Type.Heading, "ランキング"), _rankDataToggleText, _rankDataToggle).FillAcross(),
                        _rankingDataObject
                    )
                    .Gap(8),
                Inset
            );
        _decorationEditUIParent = EditBar().Hidden();
        _uiGroup.Placed(static p => p.Stretch()).Put(Words(), Feats(), Actions());
        // The editing bar comes after _uiGroup, so it lies above the texts in the same spot. The
        // right column ends at 1308 + 472 = 1780, which leaves 60 of the panel's 1840 as its
        // margin.
        _panel = Ui.Panel("プロフィール", _uiGroup, Card.Spot(Left, 68, ProfileCard.Width, ProfileCard.Height), _decorationEditUIParent)
            .Sized(1840, 970);
        Body(_panel);
        // Added after the body, so that it lies above everything that can be tapped.
        this.Put(_modal.Placed(static p => p.Stretch()).Hidden());
    }

    static Padding Inset => new(24, 24, 14, 14);

    public ProfileCardView Card { get; } = new();
    public PlayerIconPresenter Icon { get; } = new();
    public TitleItemPresenter Title { get; } = new();
    public EmblemIconPresenter Emblem { get; } = new();
    public CollectorRankIconPresenter CollectorRank { get; } = new();
    public TotalPowerPresenter TotalPower { get; } = new();

    /// <summary>
    /// The size of the panel alone, without the space around it; the presenter passes it on as the
    /// size to capture.
    /// </summary>
    public Vector2 DialogSize => _panel.Place.Size;
    public bool IsRankingShown => _rankDataToggle.IsOn;

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> CopyIdButtonObservable => _copyIdButton.Clicked;
    public Observable<Unit> ChangeNameButtonObservable => _changeNameButton.Clicked;
    public Observable<Unit> ChangeCommentButtonObservable => _changeCommentButton.Clicked;
    public Observable<Unit> CaptureScreenButtonObservable => _captureScreenButton.Clicked;
    public Observable<Unit> EditButtonObservable => _profileDecorationEditButton.Clicked;
    public Observable<Unit> EditEndButtonObservable => _profileDecorationEditEndButton.Clicked;
    public Observable<Unit> EditCancelButtonObservable => _profileDecorationEditCancelButton.Clicked;
    public Observable<Unit> AllDeleteButtonObservable => _profileDecorationAllDeleteButton.Clicked;

    /// <summary>
    /// The name and the comment grow into the width that their neighbours leave. The two rows and
    /// their gap take 58 + 14 + 56 = 128 of the 156 in height; the rest is for padding.
    /// </summary>
    Card Words()
    {
        var name = Ui.Row(Ui.Text(Type.Caption, "ランク"), _rank, Ui.Rule(3).Sized(3, 44), _name.Grow(), _changeNameButton);
        var comment = Ui.Row(Ui.Glyph(Sign.Chat, 32, Palette.Quiet), _comment.Grow(), _changeCommentButton);
        return Ui.Card()
            .Holding(Ui.Column(name.FillAcross().High(58), comment.FillAcross().High(56)).Gap(14), new Padding(32, 24, 12, 12))
            .Spot(Left + 8, BelowCard, ProfileCard.Width - 16, 156);
    }

    /// <summary>
    /// This column ends at 52 + 690 = 742, just above the buttons, which start at 750. A taller
    /// entry here would run into them.
    /// </summary>
    VerticalGroup Feats()
    {
        // Elsewhere, a click on the portrait opens this card.
        Icon.With(new CanvasGroup { BlocksHits = false });
        // _idRow is made in the constructor before this method is called, and the same goes for
        // _rankingCard below; both are null if the order changes.
        var numbers = Ui.Column(Ui.Field("総戦力", TotalPower.Sized(216, 48)).FillAcross(), _idRow).Gap(8);
        return Ui.Column(
                Ui.Row(CollectorRank.Sized(120, 120), Icon.Sized(190, 190), Emblem.Sized(120, 120)),
                Title.Sized(467, 80),
                Ui.Card().Holding(numbers, Inset),
                _rankingCard
            )
            .Gap(22)
            .Aligned(LayoutAlign.UpperCenter)
            .Spot(1308, 52, 472, 690);
    }

    /// <summary>
    /// Aligned to the bottom, so the last row keeps its place when the caption or the capture
    /// button above it is hidden.
    /// </summary>
    VerticalGroup Actions() =>
        Ui.Column(_rightsObject.Hidden(), _captureScreenButton, Ui.Row(_closeButton, _profileDecorationEditButton).Gap(24))
            .Aligned(LayoutAlign.LowerCenter)
            .Spot(1308, 750, 472, 176);

    /// <summary>
    /// The spacer pushes the button that removes everything to the far left, away from the two that
    /// end the editing.
    /// </summary>
    Card EditBar()
    {
        var hint = Ui.Text(Type.Note, "クリックで選んで、ドラッグで動かせます。緑のつまみで向きと大きさが変わります。");
        var buttons = Ui.Row(
            _profileDecorationAllDeleteButton,
            Ui.Spacer(),
            _profileDecorationEditCancelButton,
            _profileDecorationEditEndButton
        );
        return Ui.Card()
            .Holding(Ui.Column(hint.FillAcross(), buttons.Gap(24).FillAcross()).Gap(14), new Padding(32, 32, 8, 14))
            .Spot(Left + 8, BelowCard, ProfileCard.Width - 16, 156);
    }

    /// <summary>
    /// Call it once for each view: every call adds another subscription to the switch.
    /// </summary>
    public void Initialize(bool isMy)
    {
        _isMy = isMy;
        // These are for the owner only. The presenter passes false for a screenshot too, so the
        // player's ID doesn't get into the picture.
        foreach (var own in (SceneObject[])[_idRow, _changeNameButton, _changeCommentButton, _rankDataToggleText, _rankDataToggle])
            own.Active = isMy;
        _rankDataToggle.Changed.Subscribe(isOn => _rankingDataObject.Active = isOn).AddTo(this);
        // Needs _isMy from above to decide which buttons to show.
        UpdateProfileEditMode(false);
    }

    /// <summary>
    /// Runs again after each update of the profile, so every value is set anew, including those
    /// that went back to empty.
    /// </summary>
    public void SetContent(ProfileDTO profile)
    {
        (_rank.Text, _name.Text, _playerId.Text) = ($"{profile.PlayerLevel}", profile.PlayerName, profile.DisplayId);
        // An empty comment gets a pale placeholder. The opacity is set in both cases, or a first
        // comment would stay as pale as the placeholder it replaces.
        var isSilent = profile.Comment.Length == 0;
        (_comment.Text, _comment.Alpha) = isSilent ? ("ひとことはまだありません", .45f) : (profile.Comment, 1);
        // A rank of 0 stands for a player who isn't listed, and ProfileRankView shows a dash for
        // it.
        _collectionRank.SetRank(profile.CollectionRank);
        _powerRank.SetRank(profile.PowerRank);
    }

    public void UpdateProfileEditMode(bool isEdit)
    {
        (_uiGroup.BlocksHits, _uiGroup.Alpha) = (!isEdit, isEdit ? EditAlpha : 1);
        // Both need an own card that isn't being edited. Another player's card and a screenshot
        // have _isMy false, so they show neither, whatever isEdit is.
        _profileDecorationEditButton.Object.Active = _captureScreenButton.Object.Active = _isMy && !isEdit;
        _decorationEditUIParent.Active = isEdit;
        Card.SetIsEdit(isEdit);
    }

    /// <summary>Blocks taps while a screenshot is taken.</summary>
    public void SetActiveModal(bool isActive) => _modal.Object.Active = isActive;

    /// <summary>For a screenshot: hides buttons and title, and covers the screen behind with a desk.</summary>
    public void SetScreenshotSetting()
    {
        (_rightsObject.Object.Active, _closeButton.Object.Active, _panel.Title) = (true, false, "");
        var desk = Ui.Desk();
        this.Put(desk);
        // A child added last covers the others, so the desk has to move to the front of the list
        // to lie behind the panel.
        desk.Object.SetFirst();
    }

    /// <summary>
    /// Follows the owner's switch, which the presenter sends through the profile model to the copy.
    /// </summary>
    public void SetScreenshotRanking(bool isShown) => _rankingCard.Active = isShown;
}
