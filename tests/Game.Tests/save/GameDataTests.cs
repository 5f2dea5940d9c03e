/*
 * Checks the merging of changes into a JSON document and the way of a document through its cipher
 * and back. The merge rows use single quotes for legibility and swap them for double ones before
 * parsing.
 */
using System.Text;

namespace SharkTide.GameTests;

public sealed class GameDataTests : FreshGame
{
    /// <summary>
    /// In an object null removes a key. In an array it keeps what is there: [1,2] with [null,3]
    /// gives [1,3], while [1] with [9,null,7] gives [9,7], as there is no second element to keep.
    /// </summary>
    [Theory]
    [InlineData("{'a':1,'b':2}", "{'a':null,'c':null}", "{'b':2}")]
    [InlineData("{'a':1,'b':{'x':1,'y':2}}", "{'a':{'z':3},'b':{'y':5}}", "{'a':{'z':3},'b':{'x':1,'y':5}}")]
    [InlineData("{'a':[1,2,3],'b':[1]}", "{'a':[9],'b':[9,null,7]}", "{'a':[9],'b':[9,7]}")]
    [InlineData("{'a':[{'x':1},[1,2],4]}", "{'a':[{'y':2},[null,3],null]}", "{'a':[{'x':1,'y':2},[1,3],4]}")]
    public void Changes_are_merged_into_a_document(string document, string changes, string merged) => Assert.Equal(merged,
        Json.Write(GameDataUtils.GetMergedData(Json.ReadObject(document.Replace('\'', '"')), changes.Replace('\'', '"'))).Replace('"', '\''));

    [Fact, LogsFault("Decryption failed", "CryptographicException", "Error Decrypting Game DB", "Failed to deserialize")]
    public void A_document_comes_back_from_its_cipher_and_a_damaged_one_gives_nothing()
    {
        var bytes = GameDataUtils.EncryptGameData("{\"鲨\":1}", Encoding.UTF8)!;
        Assert.Equal("D356BA1F542789C5FB1F748571720EBD", Convert.ToHexString(bytes));
        Assert.Equal("{\"鲨\":1}", GameDataUtils.DecryptGameData(bytes, Encoding.UTF8), StringComparer.Ordinal);
        // Fifteen of the sixteen bytes are no whole number of cipher blocks.
        Assert.Null(GameDataUtils.DecryptGameData(bytes[1..], Encoding.UTF8));
        Assert.Null(GameDataUtils.GetMergedData([], "[1]"));
    }
}
