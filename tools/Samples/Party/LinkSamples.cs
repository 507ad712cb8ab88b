using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class LinkSamples : ISampleSource
{
    /// <summary>One more than a page holds.</summary>
    const int Links = LinkEffectListDialogModel.LIMIT_PER_PAGE + 1;

    static readonly TagMaster[] _tags = [new() { Code = "sea", Name = "海べの なかま" }, new() { Code = "night", Name = "夜ふかし" }];

    public void AddSamples()
    {
        Add<LinkEffectListDialogPresenter>("party-links");
        Add<LinkEffectDetailDialogPresenter>(
            "party-link-seals",
            new LinkEffectDetailDialogData
            {
                PassiveAbilityMaster = Link(1),
                PassiveAbilityTagMasterDic = Needs(1).ToDictionary(static row => row.Code),
                RequireTagMasters = _tags,
            }
        );
    }

    static void Add<T>(string name, Mirel.MVRP.Data.DialogData? data = null)
        where T : Component, new() => Samples.AddDialog(name, new ObjectTemplate(name, static () =>
            {
                SetTables();
                return new T();
            }), data);

    static void SetTables()
    {
        var shared = Stage.Current.Shared;
        var (abilities, seals) = (shared.Get<PassiveAbilityMasterModel>(), shared.Get<SealMasterModel>());
        shared.Get<TagMasterModel>().MastersSetup(_tags);
        abilities.MastersSetup<PassiveAbilityMaster>([.. Enumerable.Range(1, Links).Select(Link)]);
        abilities.MastersSetup<PassiveAbilityTagMaster>([.. Enumerable.Range(1, Links).SelectMany(Needs)]);
        string[] codes = [.. Enumerable.Range(1, 17).Select(static number => Example.SealMaster(number).Code)];
        seals.MastersSetup<SealOrderMaster>([
            .. codes.Select(static (code, i) => new SealOrderMaster { Code = $"order_{i:D4}", SealCode = code }),
        ]);
        seals.MastersSetup<SealTagMaster>([
            .. codes.Select(
                static (code, i) =>
                    new SealTagMaster
                    {
                        Code = code,
                        SealCode = code,
                        TagCode = _tags[i % 2].Code,
                    }
            ),
        ]);
        seals.CreateImplementedDic();
        shared.Get<LinkEffectListDialogModel>().Initialize(null);
    }

    static PassiveAbilityMaster Link(int number) =>
        new()
        {
            Code = $"link_{number}",
            Name = number % 2 == 1 ? "月あかりの 浜べを どこまでも歩くリンク" : "潮風リンク",
            Description =
                number % 2 == 1
                    ? "バトルの はじめに、青と紫の味方の 攻撃力を12%上げる。さらに、前衛の 受けるダメージを 8%へらし、後衛の 回復力を 15%上げる。"
                    : "味方の はやさを 10%上げる。",
        };

    static IEnumerable<PassiveAbilityTagMaster> Needs(int number) =>
        _tags
            .Take(1 + number % 2)
            .Select(tag => new PassiveAbilityTagMaster
            {
                Code = $"link_{number}_{tag.Code}",
                PassiveAbilityCode = $"link_{number}",
                TagCode = tag.Code,
                RequireNum = 2,
            });
}
