/*
 * Writes the app version on the title and mirrors the start-up progress from SystemModel while
 * enabled; an empty progress string hides the step.
 */
using Tarvo.Model;
using Tarvo.View.Title;

namespace Tarvo.Presenter.Title;

public sealed class InformationPresenter : BasePresenter
{
    [Inject]
    readonly SystemModel _systemModel;

    readonly InformationView _titleInformationView = new();

    public InformationPresenter() => _titleInformationView.Object.Add(this);

    protected override void OnEnabled()
    {
        _titleInformationView.UpdateVersionText("version: " + VersionChecker.AppVersion);
        // WhileEnabled ends the subscription on disabling, so each enabling makes a new one.
        _systemModel.TitleProgressObservable.Subscribe(OnChangedTitleProgress).WhileEnabled(this);
    }

    void OnChangedTitleProgress(string progress)
    {
        _titleInformationView.SetProgressText(progress);
        _titleInformationView.SetActiveTitleProgress(progress.Length > 0);
    }
}
