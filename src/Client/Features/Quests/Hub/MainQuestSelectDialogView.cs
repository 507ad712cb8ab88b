/*
 * Builds the dialog with one column for each part of the story and a back button below. Choice
 * makes a column from a picture and a button, and a tap on the picture counts as a tap on the
 * button, so the presenter needs only one observable for each part. Initialize and
 * LockSecondaryMain then fit the second column to the player's progress.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.QuestList;

/// <summary>The parts of the story, each with its picture above its button.</summary>
public sealed class MainQuestSelectDialogView : DialogView
{
    readonly CustomButton _mainQuestButton = Ui.Primary("第1部へ", Sign.Flag, 44);
    readonly CustomButton _secondaryMainQuestButton = Ui.Secondary("第2部へ", Sign.Flag, 44);
    readonly CustomButton _closeButton = Ui.Quiet("戻る");
    /// <summary>
    /// Kept in a field so that Initialize can hide picture and button together. The first column is
    /// always shown and needs none.
    /// </summary>
    readonly VerticalGroup _secondary;
    readonly Sticker _secondaryLock = Ui.Glyph(Sign.Lock, 56);

    public MainQuestSelectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var main = Choice(_mainQuestButton, BadgePresenter.BadgeType.Quest_MainButton, Land.Shore, Cast.Haruno);
        _secondary = Choice(_secondaryMainQuestButton, BadgePresenter.BadgeType.Quest_SecondaryMainButton, "shore dawn curl", Cast.Nagi);
        // Hidden until LockSecondaryMain shows it. It is only a mark on the button and doesn't
        // disable it.
        _secondaryMainQuestButton.Put(_secondaryLock.Floating().Placed(static p => p.Pin(1, 1).At(-4, -2)).Hidden());
        // Two columns of 460 and the gap of 40 make 960, within the dialog's width of 1080.
        Body(Ui.Dialog("メインクエスト", 1080, Ui.Row(main, _secondary).Gap(40), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> MainQuestButtonObservable => _mainQuestButton.Clicked;
    public Observable<Unit> SecondaryMainQuestButtonObservable => _secondaryMainQuestButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>If there is only one part, it is in the middle.</summary>
    public void Initialize(bool isAvailableSecondaryMain) => _secondary.Object.Active = isAvailableSecondaryMain;

    /// <summary>The player can still look at the chapters, which say how to unlock them.</summary>
    public void LockSecondaryMain(bool isLocked) => _secondaryLock.Object.Active = isLocked;

    static VerticalGroup Choice(CustomButton button, BadgePresenter.BadgeType badge, Land land, Figure host)
    {
        var picture = Ui.Window(26, Ui.Backdrop(land, 3), Ui.Figure(host with { Pose = Pose.Win }, 220).Placed(static p => p.At(0, -124)));
        // Passes the tap on to the button, so that its subscribers are told as well. The picture
        // has no sound of its own, or one tap could sound twice.
        Ui.Touchable(picture, CustomButton.SE_TYPE.NONE).Clicked.Subscribe(_ => button.Click());
        return Ui.Column(picture.Wide(460).High(290), button.Marked(new BadgePresenter(badge)).Wide(460).High(124)).Gap(28);
    }
}
