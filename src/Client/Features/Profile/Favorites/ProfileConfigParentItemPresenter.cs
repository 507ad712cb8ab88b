using Mirel.Engine;
using Tarvo.Data.DTO;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.Presenter.Shared;

/// <summary>One item with its name on a card: the current favourite, or the one that is to follow it.</summary>
public sealed class ProfileConfigParentItemPresenter : BasePresenter
{
    readonly Label _nameText = Ui.Text(Type.Heading);
    readonly Label _placeholder = Ui.Text(Type.Question with { Color = Art.Palette.Haze }, "なし");
    readonly Dictionary<Tab, ProfileConfigListItemPresenter> _widgets = new Tab[] { Tab.Unit, Tab.Title, Tab.IconFrame }.ToDictionary(
        static type => type,
        static type => new ProfileConfigListItemPresenter(type).Hidden()
    );

    public ProfileConfigParentItemPresenter(string caption)
    {
        var itemsParent = new CanvasGroup { BlocksHits = false }
            .Sized(420, 138)
            .Put(_placeholder.Sized(420, 138));
        foreach (var widget in _widgets.Values)
            itemsParent.Put(widget);
        Ui.Card()
            .Holding(
                Ui.Column(Ui.Text(Type.Caption, caption), itemsParent, _nameText.FillAcross().High(40)).Gap(10),
                new Padding(16, 16, 16, 16)
            )
            .With(this);
    }

    public void SetData(Tab type, object? item)
    {
        foreach (var (tab, widget) in _widgets)
            widget.Object.Active = tab == type && item is not null;
        _placeholder.Object.Active = item is null;
        if (item is not null)
            _widgets[type].UpdateItem(item, 0);
        _nameText.Text = item switch
        {
            UnitDTO unit => unit.UnitMaster.Name,
            TitleDTO title => title.TitleMaster.Name,
            IconFrameDTO frame => frame.IconFrameMaster.Name,
            _ => type == Tab.Title ? "???" : "",
        };
    }
}
