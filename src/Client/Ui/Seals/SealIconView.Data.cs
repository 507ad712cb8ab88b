/*
 * Fills the icon with one seal: an owned one with level and limit breaks, or a master entry that
 * may be greyed out. Both SetData overloads hide the texts, set the parts that differ, and end in
 * Show. Show sets the frame and kind sprites, then waits for the picture and the ground together.
 * ShowArt keeps the name of the last picture asked for, which spares repeated loads and tells it
 * what to release.
 */
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

// The look of a seal. Its picture and the ground behind it are downloaded, the rest comes from the shared tables.
partial class SealIconView
{
    static readonly SpriteRow _blank = new(1, 256, 256, static (c, r, _) =>
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width * .36f), Ink.Fill(Palette.Crease), 8, 3)
    );

    /// <summary>
    /// What clicks and holds send; null while a seal from the master data is shown.
    /// </summary>
    SealDTO? _currentSeal;
    string _artName = "";
    CancellationTokenSource? _imageCancelTokenSource;

    static Sprite _defaultSealSprite => _blank[0];

    /// <summary>Shows one of the player's seals; null for none.</summary>
    public async Task SetData(SealDTO? sealDTO, bool isDispLimitBreak, bool isDispLevel, bool isUseSelectButton)
    {
        HideTexts();
        _currentSeal = sealDTO;
        _favorite.Object.Active = sealDTO is { IsFavorite: true };
        var isShown = sealDTO is not null;
        ShowParts(isShown);
        _reflectionMask?.Object.Active = isShown;
        SetEnableButton(isShown && isUseSelectButton);
        if (sealDTO is null)
        {
            // The picture keeps its sprite and name behind the disabled image, so the same seal
            // can return without a load.
            _ground.Clear();
            return;
        }
        if (isDispLimitBreak)
        {
            _limitBreakView.Initialize(sealDTO);
            _limitBreakView.SetActive(true);
        }
        _sealLevelText.Text = $"Lv.{sealDTO.Level}";
        _sealLevelText.Object.Active = isDispLevel;
        _grayOut.EnableGrayOut(false);
        await Show(sealDTO.SealMaster, isUnknown: false);
    }

    /// <summary>Shows any seal, in grey if the player doesn't know it yet.</summary>
    public async Task SetData(SealMaster? sealMaster, bool isUnknown)
    {
        HideTexts();
        _favorite.Object.Active = false;
        if (sealMaster is null)
            return;
        _currentSeal = null;
        ShowParts(true);
        _grayOut.EnableGrayOut(isUnknown);
        await Show(sealMaster, isUnknown);
    }

    async Task Show(SealMaster master, bool isUnknown)
    {
        _frameImage.Sprite = _sealShareAssets.GetFrameSprite(master.Rarity);
        _typeIconImage.Sprite = _sealShareAssets.GetTypeIconSprite((int)master.Kind);
        _typeDecorationImage.Sprite = _sealShareAssets.GetTypeDecorationSprite((int)master.Kind);
        // Load both at once: the picture doesn't need its ground.
        await Task.WhenAll(ShowArt(master.FrontName), _ground.Show(master.FrontBGName, !isUnknown));
    }

    async Task ShowArt(string name)
    {
        // The name is set before the load ends, so a repeated call returns here even while the
        // first one is still waiting.
        if (name == _artName)
            return;
        var before = _artName;
        (_artName, _seal.Sprite) = (name, _defaultSealSprite);
        _hasUnitSD.Object.Active = false;
        // Taken before the wait, so the token belongs to this load even after a later call renews
        // the source.
        var token = Tasks.Renew(ref _imageCancelTokenSource, Gone).Token;
        // Empty only before the first picture, when there is nothing to release.
        if (before.Length > 0)
            ReleaseAsset(before);
        var art = await LoadTextureAsset(name, cancellation: token);
        // A later call may have put up its own picture during the wait, and a late result must not
        // replace it.
        if (!token.IsCancellationRequested && art is not null)
            _seal.Sprite = art;
    }
}
