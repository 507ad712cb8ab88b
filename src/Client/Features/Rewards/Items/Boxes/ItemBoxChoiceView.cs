/*
 * Shows the details of one content of a box, which is either an item or a seal. SetItem and
 * SetSeal fill what is special to their kind and leave the rest to Show, which also picks the
 * visible line. The icons come from outside through PutIcons, and the caller has to switch them to
 * match.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Container;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>More about one content of a box: an item with how many the player has, or a seal with its signs.</summary>
public sealed class ItemBoxChoiceView : BaseView
{
    public const float IconSize = 132;

    /// <summary>
    /// Only SetSeal needs this, for the three signs.
    /// </summary>
    [Inject]
    readonly SealShareAssets _sealShareAssets;

    readonly LayoutElement _icon = RewardLayout.IconRoom(IconSize);
    readonly Label _nameVersion = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _name = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _owned = Ui.Text(Type.Number);
    readonly Label _description = Ui.Text(Type.Description);
    readonly Image _rarityIcon = new() { TakesHits = false };
    readonly Image _typeIcon = new() { TakesHits = false };
    readonly Image _categoryIcon = new() { TakesHits = false };
    /// <summary>
    /// Part of the seal line, so it can't be clicked while an item is shown.
    /// </summary>
    readonly CustomButton _detailButton = Ui.Secondary("くわしく", size: 26);
    readonly HorizontalGroup _itemLine;
    readonly HorizontalGroup _sealLine;

    public ItemBoxChoiceView()
    {
        _itemLine = Ui.Field("持っている数", _owned);
        _sealLine = Ui.Row(
                _rarityIcon.Room(96, 48),
                _typeIcon.Room(48, 48),
                _categoryIcon.Room(48, 48),
                Ui.Spacer(),
                _detailButton.Room(152, 56)
            )
            .Gap(8);
        var words = Ui.Column(_nameVersion.FillAcross(), _name.FillAcross(), _itemLine, _sealLine).Gap(6);
        // The upper row is 144 high, 12 more than the icon. The description gets the remaining
        // height.
        this.With(new VerticalGroup { Spacing = 12 })
            .Put(Ui.Row(_icon, words.Grow()).Gap(20).High(IconSize + 12), _description.FillAcross().Grow());
    }

    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;

    internal void PutIcons(params ReadOnlySpan<SceneObject> icons) => _icon.Put(icons);

    /// <summary>
    /// The signs of an earlier seal stay in place but are hidden with their line.
    /// </summary>
    public void SetItem(ItemMaster item, int owned)
    {
        Show(item.Name, "", item.Description, isSeal: false);
        _owned.Text = $"{owned:N0}";
    }

    public void SetSeal(SealMaster seal)
    {
        Show(seal.Name, seal.SecondName, seal.Description, isSeal: true);
        _rarityIcon.Sprite = _sealShareAssets.GetRarityIconSprite(seal.Rarity);
        _typeIcon.Sprite = _sealShareAssets.GetTypeIconSprite((int)seal.Kind);
        // The category carries the index of its sprite as an attached value, unlike the kind,
        // whose own number is the index.
        _categoryIcon.Sprite = _sealShareAssets.GetRaceIconSprite(seal.Category.GetValue<int>("ASSET_INDEX"));
    }

    /// <summary>
    /// Sets both lines on each call, so that switching between an item and a seal leaves nothing of
    /// the other visible. An empty version hides its label, so that it takes no room above the
    /// name.
    /// </summary>
    void Show(string name, string version, string description, bool isSeal)
    {
        (_name.Text, _nameVersion.Text, _description.Text) = (name, version, description);
        (_nameVersion.Object.Active, _sealLine.Object.Active, _itemLine.Object.Active) = (version.Length > 0, isSeal, !isSeal);
    }
}
