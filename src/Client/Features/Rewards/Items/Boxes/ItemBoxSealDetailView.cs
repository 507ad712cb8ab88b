/*
 * Adds a version line, three icons and a detail button to the icon, name and description that
 * ItemBoxContentView provides. The presenter calls SetSeal for each newly selected seal, and
 * everything shown is replaced then.
 */
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxSealDetailView : ItemBoxContentView
{
    /// <summary>
    /// Needed only from SetSeal on, not in the constructor.
    /// </summary>
    [Inject]
    readonly SealShareAssets _sealShareAssets;
    readonly Label _nameVersion = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Image _rarityIcon = new() { TakesHits = false };
    readonly Image _typeIcon = new() { TakesHits = false };
    readonly Image _categoryIcon = new() { TakesHits = false };
    readonly CustomButton _detailButton = Ui.Secondary("くわしく", size: 26);

    public ItemBoxSealDetailView(Component icon)
    {
        var signs = Ui.Row(
            _rarityIcon.Room(96, 48),
            _typeIcon.Room(48, 48),
            _categoryIcon.Room(48, 48),
            Ui.Spacer(),
            _detailButton.Room(152, 56)
        );
        // Leaves room below the seal for the marks of its limit breaks.
        Lay(icon, 32, _nameVersion.FillAcross(), _name, signs.Gap(8));
    }

    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;

    /// <summary>
    /// Expects a SecondName that is not null. An empty one hides its label, which also clears the
    /// version left by the previous seal.
    /// </summary>
    public void SetSeal(SealMaster seal)
    {
        (_name.Text, _description.Text) = (seal.Name, seal.Description);
        (_nameVersion.Text, _nameVersion.Object.Active) = (seal.SecondName, seal.SecondName.Length > 0);
        _rarityIcon.Sprite = _sealShareAssets.GetRarityIconSprite(seal.Rarity);
        _typeIcon.Sprite = _sealShareAssets.GetTypeIconSprite((int)seal.Kind);
        // The race icon is chosen by the category's ASSET_INDEX value, while rarity and kind come
        // straight from the seal.
        _categoryIcon.Sprite = _sealShareAssets.GetRaceIconSprite(seal.Category.GetValue<int>("ASSET_INDEX"));
    }
}
