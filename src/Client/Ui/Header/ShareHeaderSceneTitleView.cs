using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The back button, the screen's title or logo, and the help button.</summary>
public sealed class ShareHeaderSceneTitleView : BaseView
{
    const float Left = 132;

    /// <summary>The room for the title and the help button, before the party editor's buttons for rules and event effects.</summary>
    const float Room = 752;
    const float HelpSize = 60;

    readonly CustomButton _backButton = Ui.IconButton(Sign.Back);
    readonly Label _titleText = Ui.Text(Type.Screen);
    readonly Image _logoImage = new() { TakesHits = false };
    readonly Label _backTitleText = Ui.Text(Type.OnPicture with { Size = 22 }, "", TextAlign.MiddleLeft);
    readonly CustomButton _helpButton = Ui.IconButton(Sign.Help, Act.Quiet, HelpSize);

    public ShareHeaderSceneTitleView()
    {
        Place.Stretch();
        // The back key has its own sound.
        _backButton.SeTypeValue = CustomButton.SE_TYPE.CANCEL;
        this.Put(
            _backButton.Spot(32, 28, 76, 76).Named("Back"),
            _titleText.Spot(Left, 28, Room - HelpSize - 24, 76).Named("Title"),
            _logoImage.Spot(Left, 28, 0, 76).Hidden().Named("Logo"),
            _backTitleText.Spot(Left, 96, Room, 30).Hidden().Named("BackTitle"),
            _helpButton.Named("Help")
        );
        PlaceHelp(0);
    }

    public Observable<Unit> BackButtonObservable => _backButton.Clicked;
    public Observable<Unit> HelpButtonObservable => _helpButton.Clicked;

    public void SetTitle(string title, bool isLogo, Sprite? logoImage)
    {
        (_titleText.Text, _logoImage.Sprite) = (title, logoImage);
        (_titleText.Object.Active, _logoImage.Object.Active) = (!isLogo, isLogo);
        var room = _titleText.Place.Size.X;
        if (logoImage is not null)
            _logoImage.Spot(Left, 28, Math.Min(room, 76 * logoImage.NativeSize.Width / logoImage.NativeSize.Height), 76);
        PlaceHelp(isLogo ? _logoImage.Place.Size.X : Math.Min(room, _titleText.PreferredWidth));
    }

    /// <summary>Puts the help button right after the title.</summary>
    void PlaceHelp(float titleWidth) =>
        _helpButton.Spot(Left + titleWidth + (titleWidth > 0 ? 24 : 0), 28 + (76 - HelpSize) / 2, HelpSize, HelpSize);

    public void ShowHelpButton(bool isShow) => _helpButton.Object.Active = isShow;

    /// <param name="backTitle">The title of the screen that "back" leads to.</param>
    public void Initialize(string title, string backTitle, bool isShowBackTitle, bool isShowHelpButton)
    {
        SetTitle(title, false, null);
        _backTitleText.Text = backTitle;
        _backTitleText.Object.Active = isShowBackTitle;
        ShowHelpButton(isShowHelpButton);
    }
}
