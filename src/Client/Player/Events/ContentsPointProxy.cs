/*
 * Posts a point code to claim its rewards; ContentsPointModel then adds the returned rewards to
 * its list and hands the answer to RewardModel.
 */
namespace Tarvo.Model;

/// <summary>The server's call that claims rewards for points.</summary>
public sealed class ContentsPointProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<ContentsPointRewardReceiveDTO> ReceiveContentsPointReward(string contentsPointCode) =>
        PostJson<ContentsPointRewardReceiveDTO>(
                "/api/v2/events/receive_point_reward",
                new() { ["contents_point_code"] = contentsPointCode }
            )
            .OrThrow();
}
