/*
 * Loads the effect once in the background and keeps the wanted visibility in _isShown, so that
 * StartAceEffect and StopAceEffect also count before the prefab has arrived.
 */
namespace Tarvo.View.Battle;

/// <summary>The stars that circle above the ace.</summary>
public sealed class AceEffectView : BaseView
{
    SceneObject? _aceEffectGO;
    bool _isShown;

    public void Initialize() => CreateAceEffect().Forget();

    async Task CreateAceEffect()
    {
        if (await LoadPrefabAsset(DefineValue.ACE_UNIT_EFFECT_PATH, Gone) is not { } template)
            return;
        _aceEffectGO = vInstantiate(template, Object);
        // Calls made during the load could only set the flag, so it takes effect here.
        _aceEffectGO.Active = _isShown;
    }

    public void StartAceEffect() => Show(true);

    public void StopAceEffect() => Show(false);

    void Show(bool isShown)
    {
        _isShown = isShown;
        if (_aceEffectGO is not null)
            _aceEffectGO.Active = isShown;
    }
}
