using Mirel.Engine;
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.View.Shared;

/// <summary>A grid of candidates, with as many in a row as there is room for.</summary>
public sealed class ProfileConfigListView : BaseView
{
    const float Gap = 22;
    const float TitleWidth = 420;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly EmptyNote _empty = Ui.Empty("えらべるものが ありません");

    public ProfileConfigListView() => _infiniteScroll.Put(_empty).With(this);

    /// <summary>In place of the cells of the tab before.</summary>
    public void ScrollViewInitialize(Tab type, Action<ProfileConfigListItemPresenter> setUp)
    {
        _infiniteScroll.Columns = GetItemCount(type == Tab.Title ? TitleWidth : IconFrameView.Size);
        _infiniteScroll.Fill(
            new ObjectTemplate("Candidate", () => new ProfileConfigListItemPresenter(type).Object),
            cell => setUp(cell.Get<ProfileConfigListItemPresenter>()!)
        );
    }

    public void UpdateItemData(IReadOnlyList<object> items)
    {
        _infiniteScroll.UpdateItemData(items);
        _empty.Object.Active = items.Count == 0;
    }

    public void StartAnimation() => ListItemAnimationPresenter.StartWave(_infiniteScroll.ScrollItemObjects, _infiniteScroll.Columns);

    int GetItemCount(float width) => Math.Max(1, (int)((Place.Size.X + Gap) / (width + Gap)));
}
