using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.View.Shared;

/// <summary>A grid of candidates, with as many columns as fit.</summary>
public sealed class ProfileConfigListView : BaseView
{
    const float Gap = 22;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly EmptyNote _empty = Ui.Empty("選べるものがありません");

    public ProfileConfigListView() => _infiniteScroll.Put(_empty).InTray(8).With(this);

    /// <summary>Replaces the cells of the previous tab.</summary>
    public void ScrollViewInitialize(Tab type, Action<ProfileConfigListItemPresenter> setUp)
    {
        var (width, height) = GetItemRect(type);
        _infiniteScroll.Columns = GetItemCount(width);
        _infiniteScroll.Fill(
            new ObjectTemplate("Candidate", () => new ProfileConfigListItemPresenter(type).Sized(width, height).Object),
            cell => setUp(cell.Get<ProfileConfigListItemPresenter>()!)
        );
    }

    public void UpdateItemData(IReadOnlyList<object> items)
    {
        _infiniteScroll.UpdateItemData(items);
        _empty.Object.Active = items.Count == 0;
    }

    public void StartAnimation() => ListItemAnimationPresenter.StartWave(_infiniteScroll.ScrollItemObjects, _infiniteScroll.Columns);

    /// <summary>Two titles fill a row. Frames are large, since they are few and their details are in a thin edge.</summary>
    static (float Width, float Height) GetItemRect(Tab type) =>
        type switch
        {
            Tab.Unit => (IconFrameView.Size, IconFrameView.Size),
            Tab.Title => (458, 78),
            Tab.IconFrame => (212, 212),
            _ => throw new ArgumentException($"Nonexistent type {type}"),
        };

    int GetItemCount(float width) => Math.Max(1, (int)((Place.Size.X + Gap) / (width + Gap)));
}
