using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.View.MainQuest;

/// <summary>Something that glitters on a map, perhaps with a number.</summary>
public sealed class MapEffectView : BaseView
{
    readonly Label _itemValueText = Ui.Text(Type.Great);

    public MapEffectView()
    {
        _itemValueText.Place.At(0, -46).Sized(200, 56);
        this.Put(Ui.Mark(Element.White, 64).Bobbing(), _itemValueText).Sized(64, 64);
    }

    public void SetActive(bool isActive) => Object.Active = isActive;

    public void SetContent(string text) => _itemValueText.Text = text;
}
