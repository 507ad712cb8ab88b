/*
 * Holds the scrolling column of formations, the number saved and the outline of a free place.
 * PartyPresetPresenter clears the column, asks for one row per formation and then sets the number,
 * which also updates the free place.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The list of saved formations, with their number and the limit.</summary>
public sealed class PartyPresetView : BaseView
{
    const float Gap = 24;

    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<PresetItemPresenter>();

    readonly Label _recordNumText = Ui.Text(Type.Heading, align: TextAlign.MiddleRight);
    readonly VerticalGroup _listRoot = Ui.Column()
        .Gap(Gap)
        .Aligned(LayoutAlign.UpperCenter)
        .Padded(new Padding(0, 0, 14, 20))
        .Named("Presets");
    /// <summary>
    /// Gets the rows' own height and gap, so that its outline lines up with them.
    /// </summary>
    readonly FreeSlotView _freeSlot = new(PresetItemView.Height, Gap);
    readonly CustomScrollRect _scroll;

    public PartyPresetView()
    {
        _scroll = Ui.Scroll(_listRoot);
        _scroll.Place.Stretch(0, 0, 20, 60);
        _recordNumText.Place.Pin(1, 1).At(-24, 0).Sized(240, 50);
        this.Put(_freeSlot, _scroll, _recordNumText);
    }

    /// <summary>
    /// With 1 saved and a limit of 10, the text is 1/10 and the free place says that 9 more fit.
    /// </summary>
    public void SetRecordNum(int recordNum, int limitNum)
    {
        _recordNumText.Text = $"{recordNum}/{limitNum}";
        _freeSlot.Show(recordNum, limitNum);
    }

    public PresetItemPresenter CreatePresetItem() => vInstantiate(_itemTemplate, _listRoot).Get<PresetItemPresenter>()!;

    public void ShowNoPresets() =>
        _listRoot.Put(Ui.Empty("「保存」すると、いまの編成をここから呼びだせます").Wide(PresetItemView.Width).High(380));

    /// <summary>
    /// The hint from ShowNoPresets is in the same column, so this removes it too.
    /// </summary>
    public void ClearPresetItems() => _listRoot.Object.DestroyAllChildren();

    /// <param name="pos">1 is the top.</param>
    public void SetScrollPos(float pos) => _scroll.NormalizedPosition = new(0, pos);
}
