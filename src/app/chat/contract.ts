import { screen } from '../../runtime/contract.ts'
import { GetMnemonicoChat } from '../module.ts'

export const Chat = screen('Common.Chat', {})
export const ChatMnemonics = Chat.uses(GetMnemonicoChat)
