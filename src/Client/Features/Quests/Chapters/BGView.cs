/*
 * Stacks three built-in backdrops and a parent for a loaded one. SetBG shows the backdrop of the
 * three known categories; for another category, or none, it loads the named asset, or falls back
 * to the main backdrop if there is no name.
 */
namespace Tarvo.View.MainQuestList;

/// <summary>The background behind the chapters.</summary>
public sealed class BGView : BaseView
{
    readonly Sticker _mainBG = Ui.Backdrop("sea dawn boat", 6, .2f, .7f);
    readonly Sticker _secondaryMainBG = Ui.Backdrop("shore dusk curl", 3, .8f, .7f);
    readonly Sticker _recollectionBG = Ui.Backdrop("room night candles", 9, .5f, .7f);
    readonly SceneObject _createBGAssetParent = new("Own");

    public BGView()
    {
        Place.Stretch();
        _createBGAssetParent.Place.Stretch();
        this.Put(_mainBG.Hidden(), _secondaryMainBG.Hidden(), _recollectionBG.Hidden(), _createBGAssetParent);
    }

    public void SetBG(QuestEnum.CATEGORY? category, string assetName)
    {
        _mainBG.Object.Active = category == QuestEnum.CATEGORY.Main;
        _secondaryMainBG.Object.Active = category == QuestEnum.CATEGORY.SecondaryMain;
        _recollectionBG.Object.Active = category == QuestEnum.CATEGORY.Recollection;
        // These categories have their backdrop already, so their asset name is ignored.
        if (category is QuestEnum.CATEGORY.Main or QuestEnum.CATEGORY.SecondaryMain or QuestEnum.CATEGORY.Recollection)
            return;
        if (assetName.Length > 0)
            Load(assetName).Forget();
        else
            _mainBG.Object.Active = true;
    }

    async Task Load(string assetName)
    {
        // The view may have gone while the asset was loading, so this is tested after the wait and
        // before anything is created under it.
        if (await LoadPrefabAsset(assetName) is { } template && !IsGone)
            vInstantiate(template, _createBGAssetParent);
    }
}
