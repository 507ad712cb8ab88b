/*
 * Loads the tower pictures together, then replaces the row's buttons and centres them if they fit.
 */
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A row of towers, which can be scrolled if there are many.</summary>
public sealed class TowerButtonsView : BaseView
{
    const float Gap = 72;

    readonly HorizontalGroup _towersRoot = Ui.Row().Gap(Gap);

    public TowerButtonsView()
    {
        Place.Stretch();
        _towersRoot.With(new FitToContent { Height = false });
        this.Put(Ui.ScrollOver(_towersRoot, horizontal: true).OnScreen(0, 144, Screen.ReferenceWidth, 904, LayoutAlign.MiddleCenter));
    }

    /// <returns>A button for each of the pictures, in the same order.</returns>
    public async Task<IReadOnlyList<TowerPresenter>> CreateTowers(IReadOnlyList<string> assetNames)
    {
        var pictures = await Task.WhenAll(assetNames.Select(name => LoadPrefabAsset(name, Gone)));
        // Leaves the row untouched if the view went away during loading.
        Gone.ThrowIfCancellationRequested();
        _towersRoot.Object.DestroyAllChildren();
        // Half of the free width goes on each side, but at least one gap. Three towers take 3 ×
        // 480 + 2 × 72 = 1584 units.
        _towersRoot.Padded(Math.Max(Gap, (Screen.ReferenceWidth + Gap - pictures.Length * (TowerView.Width + Gap)) / 2), 0);
        return [.. pictures.Select(Create)];

        TowerPresenter Create(ObjectTemplate? picture)
        {
            var button = vInstantiate(ObjectTemplate.Of<TowerPresenter>(), _towersRoot);
            // A missing picture still yields a button, so the result matches the names in number
            // and order.
            if (picture is not null)
                button.Get<TowerView>()!.SetPicture(picture);
            return button.Get<TowerPresenter>()!;
        }
    }
}
