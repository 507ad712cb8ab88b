using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A title, owned or not.</summary>
public sealed class TitleItemPresenter : BasePresenter
{
    readonly TitleItemView _view = new();

    public TitleItemPresenter() => _view.Object.Add(this);

    /// <summary>Sends the title that is shown, at each tap.</summary>
    public Observable<TitleDTO?> ClickIconObservable => _view.ClickIconObservable;

    public void Initialize() => _view.Initialize();

    public void SetData(TitleDTO? title) => _view.SetData(title);

    public void SetSelectTitle(TitleDTO? selectTitle) => _view.SetSelectTitle(selectTitle);

    public void SetDataByMaster(TitleMaster? titleMaster) => _view.SetTitleImage(titleMaster?.AssetName);
}
