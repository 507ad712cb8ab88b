using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>One tab of the album.</summary>
public sealed class CategoryTabPresenter : BasePresenter
{
    readonly CategoryTabView _view;

    public CategoryTabPresenter(CategoryTabView view) => (_view = view).Object.Add(this);

    /// <summary>Sends the current value, then every change.</summary>
    public Observable<bool> ToggleObservable => _view.ToggleObservable;

    public void Initialize(string categoryLabel) => _view.Initialize(categoryLabel);

    public void SetIsOnWithoutNotify(bool isOn) => _view.SetIsOnWithoutNotify(isOn);
}
