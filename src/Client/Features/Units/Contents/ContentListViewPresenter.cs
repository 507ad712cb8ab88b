using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A list of rows of one kind. Its owner sets it up once, fills the model, and calls <see cref="UpdateItemData"/>.</summary>
public sealed class ContentListViewPresenter : BasePresenter
{
    readonly ContentListViewView _view;
    readonly List<IListViewContentPresenter> _contentPresenters = [];
    ContentListViewModel? _model;

    public ContentListViewPresenter(float width, float height) => (_view = new(width, height)).Object.Add(this);

    public void Initialize(ContentListViewModel model)
    {
        _model = model;
        _contentPresenters.Clear();
        _view.CreateQuestGroupCells(model.ContentPrefab, cell =>
        {
            var presenter = cell.GetInChildren<IListViewContentPresenter>(inactive: true)!;
            presenter.Initialize();
            _contentPresenters.Add(presenter);
        });
    }

    public void UpdateItemData() => _view.UpdateItemData(_model?.Contents ?? []);

    /// <summary>Scrolls a row to the top, as far as the list allows.</summary>
    public void MoveAt(int index) => _view.MoveAt(index);

    public List<T> GetContentPresenters<T>() => [.. _contentPresenters.Cast<T>()];
}
