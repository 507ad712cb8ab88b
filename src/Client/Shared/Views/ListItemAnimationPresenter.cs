using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Fades a cell in when it is its turn. The list's owner sets the turn and starts the animation.</summary>
public sealed class ListItemAnimationPresenter : Component
{
    readonly ListItemAnimationView _view;

    /// <summary>Adds itself to the animated object, whose view reports when its pictures have loaded.</summary>
    public ListItemAnimationPresenter(ListItemAnimationView view) => (_view = view).Object.Add(this);

    /// <summary>The cell's turn in the animation; negative for none.</summary>
    public int ListAnimationIndex { get; set; } = -1;

    public Observable<bool> FinishLoadAssetObservable => _view.Get<BaseView>()?.InitializeStateIsFinished ?? Observable.Empty<bool>();

    /// <summary>Fades the visible cells in, as a wave from the upper left corner.</summary>
    /// <param name="cells">Row by row.</param>
    public static void StartWave(IEnumerable<SceneObject> cells, int columns)
    {
        foreach (var (index, cell) in cells.Where(static cell => cell.ActiveInTree).Index())
        {
            var entry = cell.Get<ListItemAnimationPresenter>() ?? AddTo(cell);
            entry.ListAnimationIndex = index % columns + index / columns;
            entry.StartAnimation();
        }
    }

    static ListItemAnimationPresenter AddTo(SceneObject cell)
    {
        if (cell.Get<CanvasGroup>() is null)
            cell.Add(new CanvasGroup());
        return new(cell.Add(new ListItemAnimationView { Type = ListItemAnimationView.AnimationType.FadeIn }));
    }

    public void StartAnimation()
    {
        if (ListAnimationIndex >= 0)
            _view.StartAnimation(ListAnimationIndex);
    }

    /// <summary>Fades the cell in each time it has loaded its pictures.</summary>
    public void StartAnimationAtFinishLoadAsset() =>
        FinishLoadAssetObservable.Subscribe(_ => _view.StartAnimation(ListAnimationIndex)).AddTo(this);
}
