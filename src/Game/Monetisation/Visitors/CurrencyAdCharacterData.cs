/*
 * Builds its line from simpleText alone, with the amount in place of "{0}", and after a completed
 * video adds the money before it asks the mailbox to show the gain.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A visitor who brings money.</summary>
public class CurrencyAdCharacterData : CharacterAdBaseData
{
    public int Reward;
    public CurrencyController.CurrencyType type;

    public override string GetText() => SimpleText.Replace("{0}", Numbers.Plain(Reward), StringComparison.Ordinal);

    public override void GiveReward()
    {
        ZTGameManager.CurrencyController.Add(type, Reward);
        ZTGameManager.BFDManager.BFD_Mailbox?.Play(() => MailboxController.ShowGain(type, Reward, MailboxController.OverTheBox));
    }
}
