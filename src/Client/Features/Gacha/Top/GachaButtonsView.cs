/*
 * Keeps a pool of draw buttons and lines up the used ones from the right edge. A rebuild calls
 * RemoveAllButtons, then GetButton once per draw, then Arrange, which sizes the buttons by their
 * number. The gem counts form a separate layer, GemPart, which is built here but not put into this
 * view, so its user has to place it.
 */
using Tarvo.Art;
using Tarvo.Presenter.Gacha;

namespace Tarvo.View.Gacha;

/// <summary>The draw buttons at the lower right. The last one is the largest.</summary>
public sealed class GachaButtonsView : BaseView
{
    const float Width = 1450;
    const float Gap = 26;

    static readonly ObjectTemplate _buttonPrefab = ObjectTemplate.Of<GachaLotButtonPresenter>();

    readonly CurrencyChip _free = Ui.Currency(Good.Gem, "0");
    readonly CurrencyChip _paid = Ui.Currency(Good.PaidGem, "0", plus: false);
    readonly SceneObject _buttonParent = new("Buttons");
    /// <summary>
    /// Entries are hidden but never removed. GetButton takes the first free one, so after
    /// RemoveAllButtons the list order is also the order of handing out, on which Arrange relies.
    /// </summary>
    readonly List<ListButton> _listButtons = [];

    /// <summary>A button, which is reused for other gachas.</summary>
    sealed class ListButton(SceneObject buttonResource)
    {
        public SceneObject ButtonResource => buttonResource;
        public GachaLotButtonPresenter Presenter { get; } = buttonResource.Get<GachaLotButtonPresenter>()!;
        public bool IsUse { get; set; }
    }

    public GachaButtonsView()
    {
        Place.Stretch();
        _buttonParent.Place.Pin(1, 0).At(-20, 28).Sized(Width, 260);
        this.Put(_buttonParent);
        GemPart = Ui.Layer(
            "Gems",
            Ui.Text(Type.OnPicture, "有償", TextAlign.MiddleRight).OnScreen(1250, 36, 70, 60, LayoutAlign.UpperRight),
            _paid.OnScreen(1334, 36, 200, 60, LayoutAlign.UpperRight),
            Ui.Text(Type.OnPicture, "無償", TextAlign.MiddleRight).OnScreen(1548, 36, 70, 60, LayoutAlign.UpperRight),
            _free.OnScreen(1632, 36, 256, 60, LayoutAlign.UpperRight)
        );
    }

    public SceneObject GemPart { get; }
    public Observable<Unit> OnClickAddButton => _free.Clicked;

    public void SetInventoryGem(int freeGem, int paidGem) => (_free.Amount, _paid.Amount) = ($"{freeGem:N0}", $"{paidGem:N0}");

    public void RemoveAllButtons()
    {
        foreach (var button in _listButtons)
            button.IsUse = button.ButtonResource.Active = false;
    }

    public GachaLotButtonPresenter GetButton()
    {
        if (_listButtons.Find(static one => !one.IsUse) is not { } button)
            _listButtons.Add(button = new(vInstantiate(_buttonPrefab, _buttonParent)));
        button.IsUse = button.ButtonResource.Active = true;
        return button.Presenter;
    }

    /// <summary>Arranges the buttons from the right, the largest draw first.</summary>
    public void Arrange()
    {
        var used = _listButtons.FindAll(static one => one.IsUse);
        // Three buttons share the strip equally: (1450 - 2 * 26) / 3 = 466 each. With one or two,
        // the last button keeps its natural width.
        var widest = used.Count > 2 ? (Width - Gap * (used.Count - 1)) / used.Count : GachaLotButtonView.Width;
        var right = 0f;
        // Positions are offsets from the right edge, so the loop starts with the last button and
        // adds up the widths.
        for (var i = used.Count - 1; i >= 0; i--)
        {
            // Of two buttons, the first fills the rest of the strip, which is 1450 - 26 minus the
            // width of the other.
            var width = used.Count == 2 && i == 0 ? Width - Gap - widest : widest;
            // Buttons are scaled rather than resized, so their height and contents change in
            // proportion.
            var scale = width / GachaLotButtonView.Width;
            var place = used[i].ButtonResource.Place;
            place.Pin(1, 0).At(-right, 0);
            place.LocalScale = new(scale, scale, 1);
            right += width + Gap;
        }
    }
}
