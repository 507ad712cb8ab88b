/*
 * Creates one hidden widget for each kind up front and hands them all to the view, so SetData only
 * chooses which is active and fills it. The view receives the name separately and uses a null name
 * to enlarge the item.
 */
using Tarvo.View.Shared;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.Presenter.Shared;

/// <summary>An item with its name on a card: the current favourite, or the one that is to replace it.</summary>
public sealed class ProfileConfigParentItemPresenter : BasePresenter
{
    readonly ProfileConfigParentItemView _view;
    readonly Dictionary<Tab, ProfileConfigListItemPresenter> _widgets = new Tab[] { Tab.Unit, Tab.Title, Tab.IconFrame }.ToDictionary(
        static type => type,
        static type => new ProfileConfigListItemPresenter(type).Hidden()
    );

    public ProfileConfigParentItemPresenter(string caption) => _view = new ProfileConfigParentItemView(caption, _widgets.Values).With(this);

    public void SetData(Tab type, object? item)
    {
        foreach (var (tab, widget) in _widgets)
            widget.Object.Active = tab == type && item is not null;
        if (item is not null)
            _widgets[type].UpdateItem(item, 0);
        // The unit arm comes first, so units give null whether or not there is an item. Without an
        // item, a title gives "???" and an icon frame gives an empty text.
        var name = item switch
        {
            _ when type == Tab.Unit => null,
            TitleDTO title => title.TitleMaster.Name,
            IconFrameDTO frame => frame.IconFrameMaster.Name,
            _ => type == Tab.Title ? "???" : "",
        };
        _view.SetItem(item is not null, name);
    }
}
