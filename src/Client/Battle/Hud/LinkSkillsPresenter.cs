/*
 * Starts the party's link skills one by one, each with a banner and an effect on the units that
 * have it. Initialize must run before PlayLinkSkills, because it makes the pool that the banners
 * come from. PlayLinkSkills starts a skill every half second without awaiting the one before, and
 * completes when the banners and the units' effects have ended.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the link skills of the player's units when a battle begins.</summary>
public sealed class LinkSkillsPresenter : Component
{
    const int DelayMilliSec = 500;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    readonly LinkSkillsView _linkSkillsView = new();

    public LinkSkillsPresenter() => _linkSkillsView.Object.Add(this);

    public void Initialize() => _linkSkillsView.Initialize();

    public async Task PlayLinkSkills()
    {
        var tasks = new List<Task>();
        foreach (var ability in _playerPartyModel.PassiveAbilityMasters.OfType<PassiveAbilityMaster>())
        {
            tasks.Add(_linkSkillsView.CreateLinkSkill(ability.Name));
            PlayLinkPassiveAbilityEffect(ability);
            await Wait.Delay(DelayMilliSec, token: Gone);
        }
        tasks.Add(Wait.While(() => _playerPartyModel.Units.Any(static unit => unit.IsPlayingLinkPassiveAbilityEffect), Gone));
        await Task.WhenAll(tasks);
    }

    void PlayLinkPassiveAbilityEffect(PassiveAbilityMaster ability)
    {
        // Only the first unit with the ability gets true, so that one skill doesn't sound once per
        // unit.
        var playSound = true;
        foreach (var unit in _playerPartyModel.Units.Where(unit => unit.HaveLinkPassiveAbility(ability.Code)))
        {
            unit.PlayLinkPassiveAbilityEffect(ability, playSound);
            playSound = false;
        }
    }
}
