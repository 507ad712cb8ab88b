using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The title of a dialog that fills the screen. Its help is about one topic.</summary>
public sealed class DialogTitlePresenter : BasePresenter
{
    readonly DialogTitleView _view = new();

    [Inject]
    readonly WebUrlModel _webUrlModel;

    SceneHelpEnum.TYPE _helpType;

    public DialogTitlePresenter() => _view.Object.Add(this);

    /// <summary>For the dialog to close itself.</summary>
    public Observable<Unit> BackButtonObservable => _view.BackButtonObservable;

    public void Initialize(string title, SceneHelpEnum.TYPE helpType)
    {
        _helpType = helpType;
        _view.SetTitle(title);
        _view.HelpButtonObservable.Subscribe(_ => OnClickHelpButton()).AddTo(this);
    }

    void OnClickHelpButton() => ShowWebPage("ヘルプ", _webUrlModel.GetHelpUrl() + HelpPages.QueryOf(_helpType));
}
