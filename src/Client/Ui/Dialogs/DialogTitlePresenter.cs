using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The title bar of a dialog that fills the screen, with help on one topic.</summary>
public sealed class DialogTitlePresenter : BasePresenter
{
    readonly DialogTitleView _view = new();

    [Inject]
    readonly WebUrlModel _webUrlModel;

    SceneHelpEnum.TYPE _helpType;

    public DialogTitlePresenter() => _view.Object.Add(this);

    /// <summary>The dialog closes itself when this is sent.</summary>
    public Observable<Unit> BackButtonObservable => _view.BackButtonObservable;

    public void Initialize(string title, SceneHelpEnum.TYPE helpType)
    {
        _helpType = helpType;
        _view.SetTitle(title);
        _view.HelpButtonObservable.Subscribe(_ => OnClickHelpButton()).AddTo(this);
    }

    void OnClickHelpButton() => ShowWebPage("ヘルプ", _webUrlModel.GetHelpUrl() + HelpPages.QueryOf(_helpType));
}
