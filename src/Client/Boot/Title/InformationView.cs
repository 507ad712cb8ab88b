/*
 * Lays two labels over the title: the version at the lower left, the progress at the lower centre.
 * It decides nothing itself; InformationPresenter supplies the texts and the visibility.
 */
namespace Tarvo.View.Title;

/// <summary>The program's version, and the current step of the start-up.</summary>
public sealed class InformationView : BaseView
{
    static readonly TextStyle _small = Type.OnPicture with { Size = 24 };

    readonly Label _versionText = Ui.Text(_small, "", TextAlign.MiddleLeft);
    readonly Label _progressText = Ui.Text(Type.OnPicture with { Size = 30 });
    readonly SceneObject _titleProgressObj;

    public InformationView()
    {
        Place.Stretch();
        _progressText.Place.Stretch();
        // Kept so that SetActiveTitleProgress can switch the placed text as a whole. It starts
        // hidden, until there is a step to show.
        _titleProgressObj = _progressText.OnScreen(360, 960, 1200, 56, LayoutAlign.LowerCenter).Hidden();
        this.Put(_versionText.OnScreen(32, 1016, 600, 40, LayoutAlign.LowerLeft), _titleProgressObj);
    }

    public void UpdateVersionText(string appVersion) => _versionText.Text = appVersion;

    public void SetProgressText(string progress) => _progressText.Text = progress;

    public void SetActiveTitleProgress(bool isActive) => _titleProgressObj.Active = isActive;
}
