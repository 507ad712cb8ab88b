/*
 * Registers two dialogs about links. Each factory prepares what its dialog reads when the sample
 * is opened, either in the model or in the returned data.
 */
using Tarvo.Model;
using Tarvo.Presenter;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

sealed class LinkSamples : ISampleSource
{
    public void AddSamples()
    {
        DeskSample.AddDialog<LinkEffectListDialogPresenter>("party-links", static () =>
        {
            Get<LinkEffectListDialogModel>().Initialize(null);
            return new();
        });
        DeskSample.AddDialog<LinkEffectDetailDialogPresenter>("party-link-seals", static () =>
        {
            var world = WholeWorld.World;
            // The first tag row decides everything: its ability, its tag and the dictionary key
            // all come from it, so the three agree.
            var need = world.Rows<PassiveAbilityTagMaster>()[0];
            return new LinkEffectDetailDialogData
            {
                PassiveAbilityMaster = world.Get<PassiveAbilityMaster>(need.PassiveAbilityCode),
                PassiveAbilityTagMasterDic = new Dictionary<string, PassiveAbilityTagMaster> { [need.Code] = need },
                RequireTagMasters = [world.Get<TagMaster>(need.TagCode)],
            };
        });
    }
}
