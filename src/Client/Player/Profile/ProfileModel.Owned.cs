/*
 * Stores what the player owns for the card and connects it to master data. The login methods
 * replace a list, while the update methods for titles, backgrounds and logos merge into it by
 * code. Entries get their master rows only from SetMasters, so it has to run after a list has
 * gained entries, as GetProfile does. SetProfileDecorationMasters does the same for a card from
 * the server, whether the player's own or another's.
 */
using Tarvo.Data.Json;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The titles, frames, backgrounds and logos that the player can put on the card, and their master rows.</summary>
partial class ProfileModel
{
    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    List<TitleDTO> _titles = [];
    List<IconFrameDTO> _iconFrames = [];
    List<ProfileBackgroundDTO> _profileBackgrounds = [];
    List<LogoDTO> _logos = [];
    /// <summary>
    /// Indexes the same objects as _iconFrames by code. UpdateIconFrames rebuilds both together; a
    /// change to one alone would make GetIconFrameByCode disagree with the list.
    /// </summary>
    Dictionary<string, IconFrameDTO> _iconFrameDictionary = [];

    public IReadOnlyList<TitleDTO> Titles => _titles;
    public IReadOnlyList<IconFrameDTO> IconFrames => _iconFrames;
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds => _profileBackgrounds;
    public IReadOnlyList<LogoDTO> Logos => _logos;
    public int TitleInventoryCount => _titles.Count;
    public int ProfileBackgroundInventoryCount => _profileBackgrounds.Count;
    public int LogoInventoryCount => _logos.Count;

    /// <summary>
    /// Copies the list, so later merges don't alter the caller's. SetProfileBackgroundsAtLogin and
    /// SetLogosAtLogin do the same.
    /// </summary>
    public void SetTitlesAtLogin(IReadOnlyList<TitleDTO> titles) => _titles = [.. titles];

    public void SetProfileBackgroundsAtLogin(IReadOnlyList<ProfileBackgroundDTO> profileBackgrounds) =>
        _profileBackgrounds = [.. profileBackgrounds];

    public void SetLogosAtLogin(IReadOnlyList<LogoDTO> logos) => _logos = [.. logos];

    /// <summary>
    /// Changes the existing list in place, so a reference taken earlier from Titles sees the new
    /// entries too, until the next login call swaps the list.
    /// </summary>
    public void UpdateTitles(IReadOnlyList<TitleDTO> titles) => _titles.Merge(titles, title => title.TitleCode);

    public void UpdateProfileBackgrounds(IReadOnlyList<ProfileBackgroundDTO> profileBackgrounds) =>
        _profileBackgrounds.Merge(profileBackgrounds, background => background.ProfileBackgroundCode);

    public void UpdateLogos(IReadOnlyList<LogoDTO> logos) => _logos.Merge(logos, logo => logo.LogoCode);

    /// <summary>Replaces all frames.</summary>
    public void UpdateIconFrames(IReadOnlyList<IconFrameDTO> dto)
    {
        // When called by AddIconFrames, the list is a union in which a frame already owned wins
        // over a granted one with the same code.
        _iconFrames = [.. dto];
        _iconFrameDictionary = [];
        // Assigning through the indexer lets the last frame win if a code occurs twice, where Add
        // would throw.
        foreach (var frame in _iconFrames)
            _iconFrameDictionary[frame.IconFrameCode] = frame;
    }

    /// <summary>Adds frames from a reward, which lists only the new ones.</summary>
    public void AddIconFrames(IReadOnlyList<IconFrameDTO> granted) =>
        UpdateIconFrames([.. _iconFrames.UnionBy(granted, frame => frame.IconFrameCode)]);

    /// <summary>
    /// Goes through all entries, not just new ones, so it can be repeated after each change. A code
    /// without a master row passes null on, which is why readers such as the decoration list check
    /// the row first.
    /// </summary>
    public void SetMasters()
    {
        _titles.ForEach(title => title.SetMaster(_playerMasterModel.GetTitleMaster(title.TitleCode)!));
        _iconFrames.ForEach(frame => frame.SetMaster(_playerMasterModel.GetIconFrameMaster(frame.IconFrameCode)!));
        _profileBackgrounds.ForEach(background =>
            background.SetMaster(_playerMasterModel.GetProfileBackgroundMaster(background.ProfileBackgroundCode)!)
        );
        _logos.ForEach(logo => logo.SetLogoMaster(_playerMasterModel.GetLogoMaster(logo.LogoCode)!));
    }

    public TitleDTO? GetTitleByCode(string code) => _titles.Find(title => title.TitleCode == code);

    public IconFrameDTO? GetIconFrameByCode(string code) => _iconFrameDictionary.GetValueOrDefault(code);

    public TitleMaster? GetTitleMasterByCode(string code) => _playerMasterModel.GetTitleMaster(code);

    public IconFrameMaster? GetIconFrameMasterByCode(string code) => _playerMasterModel.GetIconFrameMaster(code);

    /// <summary>Titles, then logos.</summary>
    public IReadOnlyList<string> GetOtherItemCodes() =>
        [.. _titles.Select(title => title.TitleCode), .. _logos.Select(logo => logo.LogoCode)];

    /// <summary>
    /// The asset name belongs to the item, not the emblem, so this goes from the emblem's row to
    /// its item code and then to the item. Null if no item is found.
    /// </summary>
    public string? GetEmblemAssetNameByCode(string code) =>
        _itemMasterModel.GetMasterByCode(_playerMasterModel.GetEmblemMaster(code)?.ItemCode)?.AlphaAssetName;

    /// <summary>The master row that a decoration's item represents.</summary>
    public Record? GetDecorationKindMaster(ItemMaster itemMaster) =>
        itemMaster.Kind switch
        {
            ItemMaster.ITEM_KIND.Unit => _unitMasterModel.GetUnitMaster(itemMaster.KindCode),
            ItemMaster.ITEM_KIND.Seal => _sealMasterModel.GetSealMaster(itemMaster.KindCode),
            ItemMaster.ITEM_KIND.Title => _playerMasterModel.GetTitleMaster(itemMaster.KindCode),
            ItemMaster.ITEM_KIND.Logo => _playerMasterModel.GetLogoMaster(itemMaster.KindCode),
            _ => null,
        };

    void SetProfileDecorationMasters(ProfileDTO profile)
    {
        // Skips slots with a negative kind or an empty code: kind -1, or kind 2 with code "", gets
        // no master. For the rest, kind and code lead to the item, and the item to its own master
        // row and scale. A slot whose item is unknown is left as it came.
        foreach (var decoration in profile.ProfileDecorations.Where(slot => slot.Kind >= 0 && slot.KindCode.Length > 0))
            if (_itemMasterModel.GetItemMasterByKindCode((ItemMaster.ITEM_KIND)decoration.Kind, decoration.KindCode) is { } item)
                decoration.SetMaster(item, GetDecorationKindMaster(item), decoration.UnitVariation, ProfileCard.ScaleOf(item.Kind));
        profile.SetProfileBackgroundMaster(_playerMasterModel.GetProfileBackgroundMaster(profile.ProfileBackgroundCode)!);
    }
}
