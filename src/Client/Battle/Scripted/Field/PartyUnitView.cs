using Tarvo.Shared;

namespace Tarvo.View.DirectionBattle;

/// <summary>A figure in a staged battle, without the HP and everything else that a real one needs.</summary>
public sealed class PartyUnitView(bool facesLeft, float size) : BaseView
{
    ChipController? _chipController;

    public bool IsLoaded => _chipController is not null;

    /// <summary>Also sent if the figure can't be loaded: the scene continues without it.</summary>
    public Signal InitializedCommand { get; } = new();

    public async Task CreateSD(string assetName)
    {
        var template = await LoadPrefabAsset(assetName, Gone);
        if (IsGone)
            return;
        if (template is not null)
            _chipController = Battle.UnitWidgets.Figure(template, Object.Put(Battle.UnitWidgets.Shadow(size)), size, facesLeft);
        InitializedCommand.Send();
    }

    /// <summary>Has no effect until the figure is loaded.</summary>
    public void PlayMotion(string motionName, bool loop, Action? playCallback = null, bool inverse = false, float timeScale = 1) =>
        _chipController?.Play(motionName, loop, playCallback, inverse, timeScale);
}
